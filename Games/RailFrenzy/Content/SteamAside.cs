namespace Quandrel.RailFrenzy.Content;

using Quandrel.Runtime;

/// <summary>Lets the steam drift ahead of the engine and to its far side: nobody sits there.</summary>
internal sealed class SteamAside : Component
{
    private const float Aside = 24, Ahead = 38;

    private Particles? steam;

    public required Train Engine { get; init; }

    protected override void OnStarted() => steam = Object.Get<Particles>();

    /// <summary>At full speed the driver would run into it; around a train that stands it would hide everybody.</summary>
    protected override void OnUpdate()
    {
        Transform.LocalAngles = new(Ahead, 0, -Aside * Flank.Far(Transform.Parent!));
        if (steam != null) steam.IsEmitting = Engine.IsMoving && !Engine.boosting;
    }
}
