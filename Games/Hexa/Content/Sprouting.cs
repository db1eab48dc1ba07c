namespace Quandrel.HexIsland;

using Hexa;
using Quandrel.Runtime;

/// <summary>The price of land is no purse's business: it grows while somebody stands there, and so do its picture and its bar.</summary>
public sealed class Sprouting : Component
{
    private const float Seed = .6f, Grown = 1.25f, Soft = 12;

    private float share;
    private int counted;

    public required RequirementUI Row { get; init; }
    public required SliderBar Bar { get; init; }
    public required Transform Land { get; init; }

    protected override void OnUpdate()
    {
        if (Row.cellUI == null) return;
        var required = Row.cellUI.cell.requiredResources[Row.index];
        share = share.Nearing(required.filled / (float)required.amount, Soft);
        Bar.Value = share;
        Land.LocalScale = new(float.Lerp(Seed, Grown, share));
        if (counted == required.filled) return;
        counted = required.filled;
        Row.UpdateUI();
    }
}
