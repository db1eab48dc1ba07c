namespace Home;

using Quandrel.Runtime;
using Quandrel.Shared;

/// <content>Shortcuts for those who build the home. Players don't have them.</content>
public sealed partial class GridManager
{
    /// <summary>F changes the view, G and V play the two farewells, 1 puts one of everything into the drawer.</summary>
    private void HearDevelopers()
    {
        if (DeveloperKeys.IsPressed(Key.F)) ButtonSwitchMode();
        if (DeveloperKeys.IsPressed(Key.G)) StartOutro();
        if (DeveloperKeys.IsPressed(Key.V)) StartOutroAlt();
        if (!DeveloperKeys.IsPressed(Key.D1)) return;
        foreach (var (itemID, _) in pallette.Items)
        {
            itemInventory.Add(new() { itemID = itemID, count = 1 });
            if (Menu != null) Menu.AddItem(itemID, AddFirstInList: false);
        }
    }
}
