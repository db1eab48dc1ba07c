namespace Quandrel.CubeClog.Content;

using Quandrel.Runtime;

/// <summary>The player drives the car whose turn it is; the others have somebody else at the wheel.</summary>
internal sealed class AtTheWheel : Component
{
    /// <summary>From here on a car is on its way to the stop, and from there on away from it.</summary>
    private const float Comes = -5.5f, Leaves = .25f;

    private const float Pace = 16, Gone = .05f;

    private Vehicle? car;
    private float size, share;

    /// <summary>Whether this is the player.</summary>
    public required bool IsPlayer { get; init; }

    private bool IsHisTurn => car != null && car.Transform.Position.Z > Comes && car.Transform.LocalPosition.X < Leaves;

    /// <summary>Nobody is seen before it is known whose turn it is.</summary>
    protected override void OnCreated() => (size, Transform.LocalScale) = (Transform.LocalScale.X, default);

    protected override void OnStarted() => car = Object.GetInParents<Vehicle>();

    protected override void OnUpdate()
    {
        share = share.Nearing(IsHisTurn == IsPlayer ? 1 : 0, Pace);
        Transform.LocalScale = new(share < Gone ? 0 : share * size);
    }
}
