namespace Quandrel.RailFrenzy.Content;

using Quandrel.Runtime;

/// <summary>Lets the steam leave the chimney on the far side of the engine, and never before a face.</summary>
internal sealed class SteamAside : Component
{
    private const float Lean = 34;

    private Particles? steam;

    public required Train Engine { get; init; }

    protected override void OnStarted() => steam = Object.Get<Particles>();

    /// <summary>At full speed the driver would run into it.</summary>
    protected override void OnUpdate()
    {
        Transform.LocalAngles = new(0, 0, -Lean * Flank.Far(Transform.Parent!));
        if (steam != null) steam.IsEmitting = !Engine.boosting;
    }
}
