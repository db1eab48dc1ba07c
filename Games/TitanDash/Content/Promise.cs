namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Colours what a gate says by what it does to the runner: the gate itself wears a team's colour already.</summary>
internal sealed class Promise : Component
{
    /// <summary>Half a head, for each size that he has.</summary>
    private const float Head = .4f;

    private TitanDashCharacterVisuals? runner;
    private bool isGood = true;

    public required Label Text { get; init; }

    protected override void OnUpdate()
    {
        if (runner == null) runner = Scenes.Find<TitanDashCharacterVisuals>();
        if (runner != null) Text.Enabled = runner.Transform.Position.Z <= Transform.Position.Z && !IsBehind(runner);
        bool now = !Text.Text.StartsWith('-');
        if (now == isGood) return;
        isGood = now;
        Text.Style = Theme.Floating(Text.Style.Size, isGood ? Theme.Go : Theme.Stop);
    }

    /// <summary>Nothing but its ends would stick out beside his head. On the other side he can read it as long as he can choose.</summary>
    private bool IsBehind(TitanDashCharacterVisuals giant)
    {
        var eye = Stage.Current.Camera.Position;
        var head = giant.FightAnimator.FigureHead.ToWorld(new(0, Figure.HeadMiddle, 0)) - eye;
        var way = Vector3.Normalize(Object.Find("Text")!.Transform.Position - eye);
        return Vector3.Cross(head, way).Length() < Head * giant.Transform.Scale.X;
    }
}
