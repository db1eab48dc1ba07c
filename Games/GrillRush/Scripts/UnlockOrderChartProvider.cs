namespace Quandrel.GrillRush;

using Quandrel.AddressableResources;

/// <summary>Loads the order in which the restaurant grows.</summary>
public sealed class UnlockOrderChartProvider : AddressableResourcesProvider<UnlockOrderChart, IUnlockOrderChart>
{
    protected override IEnumerable<string> AddressableKeys => ["GrillRush/UnlockOrderChart"];
}
