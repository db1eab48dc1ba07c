namespace Quandrel.Application.Skins;

/// <summary>What the player's own figure looks like below its hat, in all games.</summary>
public interface ISkinsController
{
    string CurrentSkin { get; }

    void SetSkinUsed(string skin);
}
