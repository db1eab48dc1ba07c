namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>What pushes the body. Everything works at once on its velocity; a force works for one physics step.</summary>
public sealed partial class Body
{
    private float StepSeconds => WorldClock.StepSeconds * system!.Clock.Scale;

    public void AddForce(Vector3 force) => AddImpulse(force * (Rigid is null ? 0 : StepSeconds));

    /// <summary>A change of momentum: the heavier, the less it moves.</summary>
    public void AddImpulse(Vector3 impulse)
    {
        if (CanBePushed) Velocity += impulse / mass;
    }

    /// <summary>An impulse at a point of the world, which turns the body as well.</summary>
    public void AddImpulse(Vector3 impulse, Vector3 point)
    {
        if (!CanBePushed) return;
        system!.Settle();
        Rigid!.ApplyImpulse(impulse, point);
    }

    /// <summary>A change of speed, whatever the mass.</summary>
    public void AddVelocity(Vector3 change)
    {
        if (CanBePushed) Velocity += change;
    }

    public void AddTorque(Vector3 torque) => AddSpinImpulse(torque * (Rigid is null ? 0 : StepSeconds));

    /// <summary>A change of angular momentum: the heavier and larger, the less it turns.</summary>
    public void AddSpinImpulse(Vector3 impulse)
    {
        if (!CanBePushed) return;
        system!.Settle();
        Spin += (Vector3)Jitter2.LinearMath.JVector.Transform(impulse, Rigid!.Data.InverseInertiaWorld);
    }

    /// <summary>A force away from a point, for one step, which fades to nothing at the radius. Lift moves its source down.</summary>
    public void AddExplosion(float force, Vector3 from, float radius, float lift = 0)
    {
        if (!CanBePushed) return;
        var centre = CentreOfMass;
        float distance = Vector3.Distance(centre, from);
        if (radius > 0 && distance >= radius) return;
        float part = radius > 0 ? 1 - distance / radius : 1;
        var away = centre - (from - Vector3.UnitY * lift);
        AddForce(force * part * (away.LengthSquared() > 1e-8f ? Vector3.Normalize(away) : Vector3.UnitY));
    }

    private bool CanBePushed => Rigid is not null && !isKinematic;
}
