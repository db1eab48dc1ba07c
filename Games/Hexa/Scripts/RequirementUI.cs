namespace Hexa;

using Quandrel.Runtime;

/// <summary>How much of one kind is paid.</summary>
public sealed class RequirementUI : Component
{
    public required Label requiredAmountText;
    public Image? itemIcon;
    public CellUI? cellUI { get; set; }

    /// <summary>Which of the cell's requirements it shows.</summary>
    public int index { get; set; }

    public void UpdateUI()
    {
        if (cellUI == null) return;
        var required = cellUI.cell.requiredResources[index];
        requiredAmountText.Text = $"{required.filled}/{required.amount}";
    }
}
