namespace Quandrel.MunchSwell.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.MunchSwell.Configs;

/// <summary>The first visit: the first skin is the player's, all others are locked.</summary>
public sealed class MunchSwellInitializeCommand(GameId gameId, IMunchSwellConfig config) : MunchSwellSaveStateCommand(gameId)
{
    protected override void Execute(MunchSwellSaveState saveState)
    {
        foreach (var (i, skin) in config.SkinConfigs.Index())
        {
            (saveState.SkinStates ??= []).Add(new(skin.ID, 0, i == 0 ? 1 : 0));
            if (i == 0) saveState.SelectedSkinId = skin.ID;
        }
    }
}
