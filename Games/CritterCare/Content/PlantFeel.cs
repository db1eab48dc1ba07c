namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Holds a plant to its root: pushed aside it leans over, and comes up again when nobody is there. Far from the walker it only sways: hundreds
/// of bodies that wait for him would cost more than all else in the field.
/// </summary>
public sealed class PlantFeel : Component
{
    private const float Spring = 46, Damping = 9, Lean = 62, Most = 58, Bow = 48, Pace = 5, Reach = 1.15f, Awake = 7;
    private const float Breeze = 3.5f, BreezePace = 1.5f, Wave = .55f;

    private Vector3 _root;
    private Vector2 _bow;

    public required Plant Plant { get; init; }
    public required Transform Look { get; init; }

    /// <summary>Feels whoever pushes through.</summary>
    public required Collider Around { get; init; }

    /// <summary>Whoever walks near.</summary>
    public required Transform Walker { get; init; }

    private bool IsNear => Vector3.DistanceSquared(_root, Walker.Position) < Awake * Awake;

    protected override void OnStarted()
    {
        _root = Transform.Position;
        Wake(IsNear);
    }

    protected override void OnPhysicsStep()
    {
        if (Plant.Enabled) Plant._body.AddForce((_root - Transform.Position) * Spring - Plant._body.Velocity * Damping);
    }

    protected override void OnUpdate()
    {
        if (Plant.Enabled != IsNear) Wake(!Plant.Enabled);
        float breeze = Breeze * MathF.Sin(Clock.Time * BreezePace - (_root.X + _root.Z) * Wave);
        if (!Plant.Enabled)
        {
            Look.LocalAngles = new(0, 0, breeze);
            return;
        }

        var aside = Transform.Position - _root;
        Look.Position = _root;
        var from = _root - Walker.Position;
        float near = 1 - Math.Clamp(new Vector2(from.X, from.Z).Length() / Reach, 0, 1);
        var wanted = near > 0 ? Vector2.Normalize(new(from.X + .001f, from.Z)) * (MathF.Sqrt(near) * Bow) : Vector2.Zero;
        _bow = _bow.Nearing(wanted, (near > 0 ? 3 : 1) * Pace);
        var lean = new Vector2(aside.X, aside.Z) * Lean + _bow;
        if (lean.Length() > Most) lean *= Most / lean.Length();
        Look.LocalAngles = new(lean.Y, 0, breeze - lean.X);
    }

    private void Wake(bool isAwake)
    {
        Plant.Enabled = Plant._body.Enabled = Plant._collider.Enabled = Around.Enabled = isAwake;
        if (!isAwake) (Transform.Position, Look.Position) = (_root, _root);
    }
}
