namespace Quandrel.RampartRaise.Content;

using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// What is carried takes up a little less of the picture than what lies there, and hides fewer faces; in the air it throws no shadow on them. When it
/// flies into the shredder it leaves no shade where it was thrown from, and is soon too small to hide the eyes there.
/// </summary>
internal sealed class ThrownIn : Component
{
    public const float Carried = .8f;

    private const float LiftSeconds = .4f, Small = .45f, ShrinkSeconds = .2f;

    private bool wasCarried;
    private MeshRenderer? mesh;

    public required Liftable Thing { get; init; }
    public required ContactShade Shade { get; init; }
    public required Transform Look { get; init; }

    /// <summary>Below what is tall: many can hold it by its edge, and one sees that they do.</summary>
    public SceneObject? Tray { get; init; }

    protected override void OnStarted() => mesh = Look.Object.Require<MeshRenderer>();

    protected override void OnUpdate()
    {
        mesh!.CastsShadow = Thing.ReadyToLift;
        if (wasCarried && !Thing.BeingLifted)
        {
            Enabled = Shade.Enabled = false;
            if (Tray != null) Tray.SetActive(false);
            if (!Thing.ConstructionPart) Look.TweenScale(Small, ShrinkSeconds);
            return;
        }

        if (wasCarried || !Thing.BeingLifted) return;
        wasCarried = true;
        if (Tray != null) Tray.SetActive(true);
        if (!Thing.ConstructionPart) Look.TweenScale(Carried, LiftSeconds);
    }
}
