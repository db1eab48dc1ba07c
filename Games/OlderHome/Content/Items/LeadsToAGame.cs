namespace Quandrel.OlderHome;

using Quandrel.Runtime;
using Quandrel.Shared.Legacy;
using global::Home;

/// <summary>Opens the way from an item to the lowest game of the tree, whichever that is.</summary>
internal sealed class LeadsToAGame : Component
{
    protected override void OnCreated()
    {
        if (Object.GetInParents<Item>() is { } item && ArcadeGame.All is [var game, ..])
            (item.sceneToLoad, item.fromGameName) = (game.Scene, game.Name);
    }
}
