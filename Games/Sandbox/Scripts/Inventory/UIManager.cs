/*
 * Makes one button for each block of the grid's palette when it starts. The place in the palette,
 * in blockButtons and in the game's blockInventory is one and the same index, so the list must
 * keep its order. The buttons start hidden, and UpdateAmounts later shows or hides them and writes
 * their counts.
 */
namespace SandBox;

using System.Globalization;
using Quandrel.Runtime;

/// <summary>The bar of all kinds of blocks that were ever found, with how many of each.</summary>
public sealed class UIManager : SingletonBehaviour<UIManager>
{
    private const string Prefix = "Block ";

    public required Transform scrollContent;
    public required Template<ButtonBlock> blockButtonTemplate;

    /// <summary>Shown while the player digs.</summary>
    public SceneObject? miningActiveIndicator;

    /// <summary>In the order of the palette.</summary>
    public List<ButtonBlock> blockButtons { get; } = [];

    public void UpdateAmounts()
    {
        if (!GameManager.Exists(out var game)) return;
        for (int i = 0; i < blockButtons.Count; i++)
        {
            blockButtons[i].Object.SetActive(game.InvetoryHasBlock(i));
            blockButtons[i].amountText.Text = game.blockInventory[i].ToString(CultureInfo.InvariantCulture);
        }
    }

    public void ButtonToggleMine()
    {
        if (GameManager.Exists(out var game)) game.ToggleMining();
    }

    protected override void OnStarted()
    {
        // Without a grid the list stays empty, and UpdateAmounts then has nothing to go through.
        if (!GridManager.Exists(out var grid)) return;
        for (int i = 0; i < grid.pallette.Blocks.Length; i++)
        {
            var kind = grid.pallette.Blocks[i].Inert;
            var button = blockButtonTemplate.Create(scrollContent.Object);
            (button.removeBlock, button.blockIndex) = (false, i);
            // A block named "Block Sand" is labelled "Sand"; the object itself keeps its full
            // name.
            button.nameText.Text = kind.Object.Name.Replace(Prefix, "", StringComparison.Ordinal);
            if (button.Get<Image>() is { } face && kind.rends.Length > 0) face.Colour = kind.rends[0].SharedMaterial.Colour;
            blockButtons.Add(button);
            button.Object.SetActive(false);
        }
    }
}
