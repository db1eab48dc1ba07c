namespace Quandrel.WallJumping;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// The rig rises slowly and never sinks. On it, the camera hurries ahead of who leaps up, and looks down after who slides away: he stays in the
/// lower third of the picture, with room above him for what he may leap into. It falls along with who falls, down to the beach.
/// </summary>
public sealed class KeepsInSight : Component
{
    private const float MostAbove = .2f, MostBelow = .55f, Soft = 6, Falling = 24;

    /// <summary>So much of the way to his wall it goes along with him.</summary>
    private const float Aside = .2f, AsidePace = 4;

    /// <summary>How much higher in the picture he falls: between what is said of it and the key below.</summary>
    private const float Raised = 1.7f;

    private Vector3 seat;
    private float off, aside;

    public required global::WallJumper Jumper { get; init; }

    protected override void OnStarted() => seat = Transform.LocalPosition;

    protected override void OnLateUpdate()
    {
        float above = Jumper.Transform.Position.Y - Jumper._camereParent.Position.Y;
        off = Jumper.IsAlive ? off.Nearing(above - Math.Clamp(above, -MostBelow, MostAbove), Soft) : off.Nearing(above - Raised, Falling);
        aside = aside.Nearing(Jumper.Transform.Position.X * Aside, AsidePace);
        Transform.LocalPosition = seat + new Vector3(aside, off, 0);
    }
}
