namespace Home;

using Quandrel.Runtime;

/// <summary>
/// Credits the player with each piece that reaches him. Stands before the particles on their object, to count those that it ends with.
/// </summary>
public sealed class SupplyCredit : Component
{
    public required ParticleController controller;

    protected override void OnEnabled() => controller.Arrived += Credit;

    /// <summary>Who leaves is not robbed of what is still in the air.</summary>
    protected override void OnDisabled()
    {
        controller.Arrived -= Credit;
        if (controller.particles != null) Add(controller.particles.Count);
    }

    private static void Credit() => Add(1);

    private static void Add(int amount)
    {
        if (Manager.Exists(out var manager)) manager.AddSupply(amount);
    }
}
