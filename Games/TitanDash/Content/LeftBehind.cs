namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;

/// <summary>What the runner has passed is gone, and stands between him and nobody.</summary>
internal sealed class LeftBehind : Component
{
    private const float Seconds = .18f;

    private TitanDashCharacterVisuals? runner;

    /// <summary>So far behind him it goes.</summary>
    public float After { get; init; } = .35f;

    protected override void OnStarted() => runner = Scenes.Find<TitanDashCharacterVisuals>();

    protected override void OnUpdate()
    {
        if (runner == null || runner.Transform.Position.Z < Transform.Position.Z + After) return;
        Transform.TweenScale(0, Seconds);
        Enabled = false;
    }
}
