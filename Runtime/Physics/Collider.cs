namespace Quandrel.Runtime;

using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

/// <summary>
/// A shape that others bump into or, as a trigger, walk into. It belongs to the nearest <see cref="Runtime.Body"/> on its object
/// or above; without one it stands still, or moves as code moves its object.
/// </summary>
public abstract class Collider : Component
{
    private readonly Action touched;
    private bool isTrigger;
    private Vector3 centre;
    private PhysicsSystem? system;
    private RigidBody? ownRigid;
    private bool stale = true;
    private bool isRefitted;
    private Vector3 fitted;
    private int structure = -1;

    protected Collider() => touched = Touch;

    /// <summary>Lets everything through and only reports who is inside.</summary>
    public bool IsTrigger
    {
        get => isTrigger;
        set
        {
            if (isTrigger == value) return;
            isTrigger = value;
            if (!value) system?.Triggers.ForgetSolid(this);
            Reshape();
        }
    }

    /// <summary>The middle of the shape, in the object's own space.</summary>
    public Vector3 Centre
    {
        get => centre;
        set
        {
            centre = value;
            Resize();
        }
    }

    /// <summary>The layers whose colliders it meets; both sides must want each other.</summary>
    public int Meets { get; set; } = Layers.Everything;

    /// <summary>What moves it; none for a collider that stands by itself.</summary>
    public Body? Body { get; private set; }

    /// <summary>The lowest and the highest corner of the box around it, in the world.</summary>
    public (Vector3 Min, Vector3 Max) Bounds
    {
        get
        {
            system?.Settle();
            if (Rigid is not { } rigid || Shapes.Length == 0) return (Transform.Position, Transform.Position);
            var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
            foreach (var shape in Shapes)
            {
                shape.CalculateBoundingBox(rigid.Orientation, rigid.Position, out var box);
                (min, max) = (Vector3.Min(min, box.Min), Vector3.Max(max, box.Max));
            }

            return (min, max);
        }
    }

    /// <summary>Rises with every switching on; orders what is reported.</summary>
    internal int Serial { get; private set; }

    /// <summary>Waits in the system's list of colliders to be placed, or to be looked at by the triggers.</summary>
    internal bool AwaitsPlace, AwaitsLook;

    /// <summary>Moved by code since it was placed first, or by a body that it had: it can be in triggers without one.</summary>
    internal bool IsMobile { get; private set; }

    internal RigidBodyShape[] Shapes { get; private set; } = [];
    internal RigidBody? Rigid { get; private set; }

    /// <summary>Its place within its body, or in the world when it has none.</summary>
    internal Pose Seat { get; private set; }

    internal List<TriggerPair> Pairs { get; } = [];

    /// <summary>Where the triggers saw it last; none while it is new to them.</summary>
    internal Vector3? SeenAt;

    /// <summary>Round shapes glide over the seams between boxes.</summary>
    internal virtual bool IsRound => false;

    /// <summary>The shape without place and turn, and how far it is still to be stretched.</summary>
    private protected abstract RigidBodyShape CreateShape();

    /// <summary>Gives the shape its size; returns the stretch that it cannot take in itself.</summary>
    private protected abstract Vector3 Fit(RigidBodyShape shape, Vector3 scale);

    /// <summary>For colliders of many parts that only stand still; null for all others.</summary>
    private protected virtual RigidBodyShape[]? CreateParts(Vector3 scale) => null;

    protected override void OnEnabled()
    {
        system = Object.World!.Get<PhysicsSystem>();
        Serial = system.NextSerial();
        structure = -1;
        Transform.Touched += touched;
        system.AwaitPlace(this);
    }

    protected override void OnDisabled()
    {
        Transform.Touched -= touched;
        system!.Triggers.Forget(this);
        system.Contacts.Forget(this);
        Detach();
    }

    /// <summary>Something about it has changed: it is placed anew before the next step or cast.</summary>
    private void Touch()
    {
        if (IsRunning && system!.Writer is null) system.AwaitPlace(this);
    }

    /// <summary>Its measures have changed.</summary>
    private protected void Resize()
    {
        isRefitted = true;
        Touch();
    }

    /// <summary>Its shape is no longer the right one.</summary>
    private protected void Reshape()
    {
        stale = true;
        Touch();
    }

    /// <summary>Its body came or went.</summary>
    internal void Rehouse()
    {
        structure = -1;
        system?.AwaitPlace(this);
    }

    /// <summary>Brings its shape in the physics world to where its object stands.</summary>
    internal void Place()
    {
        if (!IsRunning) return;
        int now = Object.World!.StructureVersion;
        if (structure != now)
        {
            structure = now;
            var body = FindBody();
            if (!ReferenceEquals(body, Body)) Detach();
            Body = body;
        }

        var scale = Vector3.Max(Transform.Scale, new(0.0001f));
        if (stale || (Shapes is [ColliderTriangle, ..] && scale != fitted)) Detach();
        bool isNew = Rigid is null, isResized = scale != fitted || isRefitted;
        if (isNew) Attach();
        (fitted, isRefitted) = (scale, false);
        var pose = Pose.Of(Transform);
        var stretch = Shapes is [ColliderShape { OriginalShape: var plain }] ? Fit(plain, scale) : Vector3.One;
        if (Body is { Rigid: not null } carrier)
        {
            IsMobile = true;
            var seat = carrier.SeatOf(pose, centre * scale);
            if (!isNew && !isResized && Near(seat, Seat)) return;
            Seat = seat;
            ((ColliderShape)Shapes[0]).Place(seat.Position - carrier.MassCentre, seat.Rotation, stretch);
            if (!isTrigger) carrier.Reweigh();
        }
        else
        {
            if (Shapes[0] is ColliderShape single) single.Place(centre * scale, Quaternion.Identity, stretch);
            IsMobile |= !isNew && !Near(pose, Seat);
            Seat = pose;
            if (isTrigger)
            {
                // No contacts to renew: hundreds of coins may turn in every frame.
                (Rigid!.Data.Position, Rigid.Data.Orientation) = (pose.Position, pose.Rotation);
            }
            else
            {
                if (IsMobile)
                {
                    Rigid!.MotionType = MotionType.Kinematic;       // one that stands still never meets a sleeper
                    PhysicsSystem.WakeWhatTouches(Rigid);
                }

                (Rigid!.Position, Rigid.Orientation) = (pose.Position, pose.Rotation);
            }
        }

        RefreshTree();
        system!.Triggers.Look(this);
    }

    /// <summary>Moves the shape within its body after the centre of mass has changed.</summary>
    internal void Recentre(Vector3 massCentre) => ((ColliderShape)Shapes[0]).Move(Seat.Position - massCentre);

    /// <summary>Lets casts and triggers find it where it is now.</summary>
    internal void RefreshTree()
    {
        foreach (var shape in Shapes) system!.World.DynamicTree.Update(shape, system.PartSeconds);
    }

    internal void Detach()
    {
        if (Rigid is null) return;
        if (ReferenceEquals(Rigid, ownRigid))
        {
            system!.World.Remove(ownRigid);
            ownRigid = null;
        }
        else
        {
            Rigid.RemoveShape(Shapes[0], MassInertiaUpdateMode.Preserve);
            Body!.Colliders.Remove(this);
            Body.Reweigh();
        }

        foreach (var shape in Shapes) ((IColliderShape)shape).LetGo();
        (Rigid, Shapes) = (null, []);
        SeenAt = null;
    }

    private void Attach()
    {
        if (Body is { Rigid: { } shared } carrier)
        {
            Shapes = [new ColliderShape(this, CreateShape())];
            Rigid = shared;
            carrier.Colliders.Add(this);
        }
        else
        {
            Shapes = CreateParts(Transform.Scale) ?? [new ColliderShape(this, CreateShape())];
            Rigid = ownRigid = system!.World.CreateRigidBody();
            ownRigid.Tag = this;
            ownRigid.MotionType = MotionType.Static;
            ownRigid.Friction = 0;      // of a pair the larger friction counts: the ground slows nobody who doesn't want it
        }

        Rigid.AddShapes(Shapes, MassInertiaUpdateMode.Preserve);
        stale = false;
    }

    private Body? FindBody()
    {
        for (var at = Object; at != null; at = at.Parent)
            if (at.Get<Body>() is { IsRunning: true } found) return found;
        return null;
    }

    private static bool Near(in Pose a, in Pose b) =>
        Vector3.DistanceSquared(a.Position, b.Position) < 1e-8f && MathF.Abs(Quaternion.Dot(a.Rotation, b.Rotation)) > 1 - 1e-6f;
}
