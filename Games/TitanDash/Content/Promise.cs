namespace Quandrel.TitanDash.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Colours what a gate says by what it does to the runner: the gate itself wears a team's colour already.</summary>
internal sealed class Promise : Component
{
    /// <summary>So far before him, for each size that he has, his head hides what it says.</summary>
    private const float Hidden = 2;

    private TitanDashCharacterVisuals? runner;
    private bool isGood = true;

    public required Label Text { get; init; }

    protected override void OnUpdate()
    {
        if (runner == null) runner = Scenes.Find<TitanDashCharacterVisuals>();
        if (runner != null && runner.Transform.Position.Z > Transform.Position.Z - Hidden * runner.Transform.Scale.X) Text.Enabled = false;
        bool now = !Text.Text.StartsWith('-');
        if (now == isGood) return;
        isGood = now;
        Text.Style = Theme.Floating(Text.Style.Size, isGood ? Theme.Go : Theme.Stop);
    }
}
