namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Colours what a gate says by what it does to the runner: the gate itself wears a team's colour already.</summary>
internal sealed class Promise : Component
{
    /// <summary>Over the gate; and from the middle of his head to over his cap, and from there to the middle of the text.</summary>
    private const float OverBar = 3.1f, Cap = .5f, HalfText = .6f;

    private TitanDashCharacterVisuals? runner;
    private bool isGood = true;

    public required Label Text { get; init; }

    /// <summary>What carries the text.</summary>
    public required Transform Sign { get; init; }

    protected override void OnUpdate()
    {
        if (runner == null) runner = Scenes.Find<TitanDashCharacterVisuals>();
        bool now = !Text.Text.StartsWith('-');
        if (now == isGood) return;
        isGood = now;
        Text.Style = Theme.Floating(Text.Style.Size, isGood ? Theme.Go : Theme.Stop);
    }

    protected override void OnLateUpdate()
    {
        if (runner == null || runner.Transform.Position.Z > Transform.Position.Z) return;
        float high = MathF.Max(OverBar, AboveCap(runner.FightAnimator.FigureHead) + HalfText);
        Sign.LocalPosition = Sign.LocalPosition with { Y = high };
    }

    /// <summary>How high over the gate we see the top of his cap: he reads what it says as long as he can choose.</summary>
    private float AboveCap(Transform head)
    {
        Vector3 eye = Stage.Current.Camera.Position, cap = head.ToWorld(new(0, Figure.HeadMiddle + Cap, 0));
        return eye.Y + (cap.Y - eye.Y) * (Transform.Position.Z - eye.Z) / MathF.Max(cap.Z - eye.Z, 1);
    }
}
