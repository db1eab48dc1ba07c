namespace SandBox;

using Quandrel.Runtime;

/// <summary>A button of the bar: a kind of block, or the key that takes blocks away.</summary>
public sealed class ButtonBlock : Component
{
    /// <summary>Chooses erase mode; pressed once more, it ends it.</summary>
    public bool removeBlock;

    /// <summary>The place of its kind in the palette.</summary>
    public int blockIndex;
    public Label nameText = new();
    public Label amountText = new();

    public void ButtonPressed()
    {
        if (!GridManager.Exists(out var grid)) return;
        if (UIManager.Exists(out var bar))
            foreach (var button in bar.blockButtons) button.SetInteractable(true);
        if (removeBlock && !grid.eraseBlock) grid.StartErasing();
        else grid.SetBlockIndex(removeBlock ? grid.selectedBlockIndex : blockIndex);
        if (!removeBlock) SetInteractable(false);
    }

    protected override void OnCreated()
    {
        if (Get<Button>() is { } button) button.Clicked += ButtonPressed;
    }

    private void SetInteractable(bool can)
    {
        if (Get<Button>() is { } button) button.Interactable = can;
    }
}
