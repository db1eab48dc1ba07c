namespace Quandrel.Rafts.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Rides on the waves for as long as it can be taken out of them.</summary>
internal sealed class Rocking : Component
{
    private Afloat? waves;

    public required Collider Collider { get; init; }

    protected override void OnCreated() => Object.Add(waves = new() { Liveliness = 1.5f });

    protected override void OnUpdate() => waves!.Enabled = Collider.Enabled;
}
