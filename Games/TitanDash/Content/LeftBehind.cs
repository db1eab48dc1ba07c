namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;

/// <summary>What the runner has passed is gone, and stands between him and nobody.</summary>
internal sealed class LeftBehind : Component
{
    private const float Seconds = .18f, Smallest = .1f;

    private TitanDashCharacterVisuals? runner;

    /// <summary>So far behind him it goes.</summary>
    public required float After { get; init; }

    protected override void OnStarted() => runner = Scenes.Find<TitanDashCharacterVisuals>();

    protected override void OnUpdate()
    {
        if (runner == null || runner.Transform.Position.Z < Transform.Position.Z + After) return;
        Transform.TweenScale(Smallest, Seconds).OnComplete(() => Object.SetActive(false));
        Enabled = false;
    }
}
