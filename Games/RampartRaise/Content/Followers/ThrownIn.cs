namespace Quandrel.RampartRaise.Content;

using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What is in the air throws no shadow on those below it, and leaves no shade where it was. What is tall stands on a tray.</summary>
internal sealed class ThrownIn : Component
{
    private bool wasCarried;
    private MeshRenderer? mesh;

    public required Liftable Thing { get; init; }
    public required ContactShade Shade { get; init; }
    public required Transform Look { get; init; }

    /// <summary>Many can hold it by its edge, and one sees that they do.</summary>
    public SceneObject? Tray { get; init; }

    protected override void OnStarted() => mesh = Look.Object.Require<MeshRenderer>();

    protected override void OnUpdate()
    {
        mesh!.CastsShadow = Thing.ReadyToLift;
        if (wasCarried == Thing.BeingLifted) return;
        wasCarried = Thing.BeingLifted;
        if (Tray != null) Tray.SetActive(wasCarried);
        if (!wasCarried) Enabled = Shade.Enabled = false;
    }
}
