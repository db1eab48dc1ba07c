namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Writes the amounts beside their icons.</summary>
public sealed class PurseFace : Component
{
    public required Manager Purse { get; init; }
    public required Label Gems { get; init; }
    public required Label Supply { get; init; }

    /// <summary>Both counters, with what explains them.</summary>
    public required SceneObject[] Counters { get; init; }

    protected override void OnUpdate()
    {
        Gems.SetNumber(Purse.gems);
        Supply.SetNumber(Purse.supply);
    }
}
