namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;

/// <summary>What the runner has passed is gone, and stands between him and nobody.</summary>
internal sealed class LeftBehind : Component
{
    private const float Seconds = .18f, Smallest = .1f;

    private TitanDashCharacterVisuals? runner;

    /// <summary>So far behind him it goes.</summary>
    public float After { get; init; } = .35f;

    /// <summary>What of it goes; if nothing is named, the whole of it.</summary>
    public IReadOnlyList<SceneObject>? Parts { get; init; }

    protected override void OnStarted() => runner = Scenes.Find<TitanDashCharacterVisuals>();

    protected override void OnUpdate()
    {
        if (runner == null || runner.Transform.Position.Z < Transform.Position.Z + After) return;
        foreach (var part in Parts ?? [Object]) part.Transform.TweenScale(Smallest, Seconds).OnComplete(() => part.SetActive(false));
        Enabled = false;
    }
}
