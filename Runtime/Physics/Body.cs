namespace Quandrel.Runtime;

using System.Numerics;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

/// <summary>
/// Lets physics move an object together with all colliders on it and below it. Code may still write its transform at any time:
/// the body goes there at once, on the axes that were changed.
/// </summary>
public sealed partial class Body : Component
{
    /// <summary>Friction of bodies that can tumble; who only walks or glides has none.</summary>
    private const float DefaultFriction = 0.4f;

    private readonly Action touched;
    private bool isKinematic, usesGravity = true;
    private float mass = 1, bounce;
    private float? friction;
    private Vector3 velocity, spin;
    private Axes locked;
    private PhysicsSystem? system;

    public Body() => touched = Touch;

    /// <summary>Moved by code alone: neither forces nor collisions nor gravity reach it, and it has no speed of its own.</summary>
    public bool IsKinematic
    {
        get => isKinematic;
        set
        {
            if (isKinematic == value) return;
            isKinematic = value;
            velocity = spin = Vector3.Zero;
            if (Rigid is null) return;
            system!.Settle();
            ApplyMotion();
        }
    }

    /// <summary>Units a second.</summary>
    public Vector3 Velocity
    {
        get => Rigid is { } rigid && !isKinematic ? rigid.Velocity : velocity;
        set
        {
            if (isKinematic) return;
            velocity = value;
            if (Rigid is { } rigid) rigid.Velocity = value;
        }
    }

    /// <summary>Turning speed about the world's axes, in radians a second.</summary>
    public Vector3 Spin
    {
        get => Rigid is { } rigid && !isKinematic ? rigid.AngularVelocity : spin;
        set
        {
            if (isKinematic) return;
            spin = value;
            if (Rigid is { } rigid) rigid.AngularVelocity = value;
        }
    }

    public float Mass
    {
        get => mass;
        set
        {
            mass = MathF.Max(value, 0.0001f);
            Reweigh();
        }
    }

    /// <summary>The part of its speed that it loses in a second, as long as it is small.</summary>
    public float Drag { get; set; }

    /// <summary>The same for its spin.</summary>
    public float SpinDrag { get; set; } = 0.05f;

    public bool UsesGravity
    {
        get => usesGravity;
        set
        {
            usesGravity = value;
            if (Rigid is not { } rigid) return;
            rigid.AffectedByGravity = value;
            rigid.SetActivationState(true);
        }
    }

    /// <summary>Of two that touch, the larger one counts. By default none for a body that cannot turn, so that it walks at its full speed.</summary>
    public float Friction
    {
        get => friction ?? (IsUpright ? 0 : DefaultFriction);
        set
        {
            friction = value;
            if (Rigid is { } rigid) rigid.Friction = value;
        }
    }

    /// <summary>How much of the speed comes back from a collision, 0..1.</summary>
    public float Bounce
    {
        get => bounce;
        set
        {
            bounce = value;
            if (Rigid is { } rigid) rigid.Restitution = value;
        }
    }

    /// <summary>The ways in which physics must not move or turn it.</summary>
    public Axes Locked
    {
        get => locked;
        set
        {
            locked = value;
            if (Rigid is not { } rigid) return;
            rigid.AllowedMotion = Allowed;
            rigid.Friction = Friction;
            rigid.DeactivationTime = RestBeforeSleep;
        }
    }

    /// <summary>The point about which it turns, in the world.</summary>
    public Vector3 CentreOfMass
    {
        get
        {
            system?.Settle();
            return Rigid is { } rigid ? rigid.Position : Transform.Position;
        }
    }

    internal RigidBody? Rigid { get; private set; }

    /// <summary>The colliders that it carries, in the order in which they joined.</summary>
    internal List<Collider> Colliders { get; } = [];

    /// <summary>Centre of mass, seen from the object's own place and turn.</summary>
    internal Vector3 MassCentre { get; private set; }

    private MotionAxes Allowed => (MotionAxes)(int)(Axes.All & ~locked);

    private bool IsUpright => (locked & Axes.Turn) == Axes.Turn;

    /// <summary>Who walks stays awake: a sleeper's ground carries nobody for a moment, and the first step would be a stumble.</summary>
    private TimeSpan RestBeforeSleep => IsUpright ? TimeSpan.FromDays(1) : TimeSpan.FromSeconds(1);

    protected override void OnEnabled()
    {
        system = Object.World!.Get<PhysicsSystem>();
        Rigid = system.World.CreateRigidBody();
        Rigid.Tag = this;
        Rigid.AffectedByGravity = usesGravity;
        Rigid.Restitution = bounce;
        Rigid.Friction = Friction;
        Rigid.AllowedMotion = Allowed;
        Rigid.DeactivationTime = RestBeforeSleep;
        Rigid.BeginCollide += system.Contacts.Begin;
        previous = current = shown = Pose.Of(Transform);
        (Rigid.Position, Rigid.Orientation) = (current.Position, current.Rotation);
        ApplyMotion();
        Transform.Touched += touched;
        system.Add(this);
        RehouseColliders();
        Reweigh();
    }

    protected override void OnDisabled()
    {
        Transform.Touched -= touched;
        (velocity, spin) = (Velocity, Spin);
        for (int i = Colliders.Count - 1; i >= 0; i--)
        {
            var collider = Colliders[i];
            collider.Detach();
            collider.Rehouse();
        }

        system!.Remove(this);
        system.World.Remove(Rigid!);
        Rigid = null;
        MassCentre = Vector3.Zero;
    }

    /// <summary>Its colliders or its mass have changed: the centre of mass is found anew before the next step.</summary>
    internal void Reweigh()
    {
        if (Rigid is not null) system!.AwaitWeight(this);
    }

    internal void Weigh()
    {
        if (Rigid is not { } rigid) return;
        var (middle, total) = (Vector3.Zero, 0f);
        foreach (var collider in Colliders)
        {
            if (collider.IsTrigger) continue;
            collider.Recentre(Vector3.Zero);
            collider.Shapes[0].CalculateMassInertia(out _, out var centre, out float weight);
            (middle, total) = (middle + (Vector3)centre * weight, total + weight);
        }

        MassCentre = total > 0 ? middle / total : Vector3.Zero;
        var inertia = JSymmetricMatrix.Zero;
        thinnest = float.MaxValue;
        foreach (var collider in Colliders)
        {
            collider.Recentre(MassCentre);
            if (collider.IsTrigger) continue;
            collider.Shapes[0].CalculateMassInertia(out var part, out _, out _);
            inertia = JSymmetricMatrix.Add(inertia, part);
            collider.Shapes[0].CalculateBoundingBox(JQuaternion.Identity, JVector.Zero, out var box);
            var size = (Vector3)box.Max - (Vector3)box.Min;
            thinnest = MathF.Min(thinnest, MathF.Min(size.X, MathF.Min(size.Y, size.Z)));
        }

        if (total > 0) rigid.SetMassInertia(JSymmetricMatrix.Multiply(inertia, mass / total), mass);
        else rigid.SetMassInertia(mass);
        rigid.Position = current.ToWorld(MassCentre);
        foreach (var collider in Colliders) collider.RefreshTree();
    }

    private void ApplyMotion()
    {
        Rigid!.MotionType = isKinematic ? MotionType.Kinematic : MotionType.Dynamic;
        Rigid.Velocity = velocity;
        Rigid.AngularVelocity = spin;
        previous = current;
        if (!isKinematic) Rigid.SetActivationState(true);
    }

    private void RehouseColliders()
    {
        foreach (var collider in Object.GetAllInChildren<Collider>()) collider.Rehouse();
    }
}
