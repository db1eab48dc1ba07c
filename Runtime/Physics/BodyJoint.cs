namespace Quandrel.Runtime;

using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

/// <summary>Ties the body on its object to another one, or to the world, while physics moves at least one of the two.</summary>
public abstract class BodyJoint : Component
{
    private readonly List<Constraint> constraints = [];
    private RigidBody? own, other;

    /// <summary>None: the world.</summary>
    public Body? ConnectedBody { get; init; }

    private bool HoldsToWorld => ReferenceEquals(ConnectedBody, null);

    /// <summary>Makes what holds the two together, from the places that they have now.</summary>
    private protected abstract void Tie(RigidBody mine, RigidBody theirs);

    private protected T Make<T>() where T : Constraint, new()
    {
        var made = World.Current.Get<PhysicsSystem>().World.CreateConstraint<T>(own!, other!);
        constraints.Add(made);
        return made;
    }

    protected override void OnPhysicsStep()
    {
        // Bodies come and go with their objects: the solver has dropped the joint by then, and it is made anew when both are back.
        var body = Get<Body>();
        bool isHeld = HoldsToWorld || (ConnectedBody != null && ConnectedBody.IsKinematic);
        bool isLoose = body != null && (HoldsToWorld || ConnectedBody != null) && !(body.IsKinematic && isHeld);
        var (mine, theirs) = !isLoose ? (null, null)
            : (body!.Rigid, HoldsToWorld ? World.Current.Get<PhysicsSystem>().World.NullBody : ConnectedBody!.Rigid);
        if (ReferenceEquals(mine, own) && ReferenceEquals(theirs, other)) return;
        Release();
        if (mine is null || theirs is null) return;
        (own, other) = (mine, theirs);
        Tie(mine, theirs);
    }

    protected override void OnDisabled() => Release();

    /// <summary>It is made anew before the next step.</summary>
    private protected void Release()
    {
        foreach (var constraint in constraints)
            if (!constraint.Handle.IsZero) World.Current.Get<PhysicsSystem>().World.Remove(constraint);
        constraints.Clear();
        (own, other) = (null, null);
    }
}
