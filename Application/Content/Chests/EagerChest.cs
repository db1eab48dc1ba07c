namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The chest at the end of its bar: the fuller the bar, the less it can keep still; when the bar is full it jumps for joy.</summary>
public sealed class EagerChest : Component
{
    private const float Jump = 5200, JumpTime = 0.34f, Calm = 8;

    public required SceneObject Chest;
    public required BarFace Bar;

    /// <summary>What is left of the way: 0 when the bar is full.</summary>
    public required SliderBar Missing;
    public required RaysFace Rays;
    public required SparksFace Sparks;

    private float unrest, fullSince = -1;

    protected override void OnEnabled() => Missing.Changed += Follow;

    protected override void OnDisabled() => Missing.Changed -= Follow;

    protected override void OnUpdate()
    {
        float time = Clock.Time, jump = fullSince < 0 ? 0 : time - fullSince;
        unrest = unrest.Nearing(0, Calm);
        bool isJumping = fullSince >= 0 && jump < JumpTime;
        float stretch = isJumping ? 0.14f * MathF.Sin(jump / JumpTime * MathF.PI) : unrest * 0.05f * MathF.Sin(time * 40);
        var chest = Chest.Transform;
        chest.LocalPosition = new(0, isJumping ? Jump * jump * (JumpTime - jump) : unrest * 14 * MathF.Abs(MathF.Sin(time * 20)), 0);
        chest.LocalAngles = new(0, 0, unrest * 5 * MathF.Sin(time * 33));
        chest.LocalScale = new(1 - stretch / 2, 1 + stretch, 1 - stretch / 2);
        if (fullSince >= 0) Rays.Alpha = MathF.Min(1, Rays.Alpha + Clock.Delta * 8);
    }

    private void Follow(float missing)
    {
        Bar.Share = 1 - missing;
        unrest = 1 - missing;
        if (missing > 0 || fullSince >= 0) return;
        fullSince = Clock.Time;
        Sparks.Emit(80);
    }
}
