namespace Quandrel.Runtime;

using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

/// <summary>Ties the body on its object to another one while physics moves at least one of the two.</summary>
public abstract class BodyJoint : Component
{
    private readonly List<Constraint> constraints = [];
    private RigidBody? own, other;

    public required Body ConnectedBody { get; init; }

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
        bool isLoose = body != null && ConnectedBody != null && !(body.IsKinematic && ConnectedBody.IsKinematic);
        var (mine, theirs) = isLoose ? (body!.Rigid, ConnectedBody!.Rigid) : (null, null);
        if (ReferenceEquals(mine, own) && ReferenceEquals(theirs, other)) return;
        Release();
        if (mine is null || theirs is null) return;
        (own, other) = (mine, theirs);
        Tie(mine, theirs);
    }

    protected override void OnDisabled() => Release();

    private void Release()
    {
        foreach (var constraint in constraints)
            if (!constraint.Handle.IsZero) World.Current.Get<PhysicsSystem>().World.Remove(constraint);
        constraints.Clear();
        (own, other) = (null, null);
    }
}
