namespace SandBox;

using System.Globalization;
using Quandrel.Runtime;

/// <summary>A label over a building site: a kind of block, and how many of it are missing.</summary>
public sealed class ConstructionRequirement : Component
{
    public string blockID = "";
    public required Transform modelParent;
    public required Label amountText;

    public int amount { get; private set; }

    public void ChangeAmount(int count)
    {
        amount += count;
        amountText.Text = amount.ToString(CultureInfo.InvariantCulture);
    }
}
