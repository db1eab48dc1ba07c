/*
 * Plays the bell as a run of levels whose number comes from one count of rings. Run loads that
 * count from the save, then repeats PlayLevel, which opens a round in the scene and hands it
 * RingBell as the play. RingBell turns each press into a RingCommand and copies the new count into
 * _rings, which moves both LevelIndex and the milestone bar.
 */
namespace Quandrel.Playtest;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.PressInput;
using Quandrel.Shared.Rounds;
using R3;

/// <summary>Plays one level after the other, each in a fresh scene, until the player goes home.</summary>
public sealed class BellController(
    IRoundController roundController, IPrizeController prizeController, IMilestoneBarController milestoneBarController, IUIController uiController,
    ISaveStateController saveStateController) : IGameController
{
    private const int RINGS_A_LEVEL = 3, COINS = 10, EXPERIENCE = 5;

    private readonly ReactiveProperty<int> _rings = new(0);

    /// <summary>
    /// Whole division: 0 to 2 rings are level 0, and the third makes it level 1.
    /// </summary>
    private int LevelIndex => _rings.Value / RINGS_A_LEVEL;

    public async Task<GameId> Run(CancellationToken ct)
    {
        // Comes before the first level, since LevelIndex is worked out from it.
        _rings.Value = saveStateController.GetRings();
        while (!ct.IsCancellationRequested)
            if (await PlayLevel(ct)) break;
        return CommonGameIds.HOME;
    }

    /// <summary>True when the player leaves the game.</summary>
    private async Task<bool> PlayLevel(CancellationToken ct)
    {
        await using var round = await roundController.Begin(BellContent.SCENE, ct);
        var bell = round.GetEngine<Bell>();
        var press = round.GetEngine<IPressInputEngine>();
        press.Initialize(uiController, ct);
        press.OpenPress(false, ct).Forget();
        milestoneBarController.ShowMilestoneBar(new(LevelIndex + 1), new(new GameCurrency(_rings, new(new Sprite("Bell")))), default);
        return await round.Run(token => RingBell(bell, press, token), () => LevelIndex, ct);
    }

    /// <summary>Until the level is won and paid for.</summary>
    private async Task RingBell(Bell bell, IPressInputEngine press, CancellationToken ct)
    {
        // Kept from before the first ring: from 4 rings the level is 1, and the sixth ring makes
        // LevelIndex 2 and ends the loop.
        int level = LevelIndex;
        while (LevelIndex == level)
        {
            await Wait.Until(() => press.PressStatus.CurrentValue == PressStatus.Down, ct);
            bell.Ring();
            saveStateController.ModifyState(new RingCommand(), SerializationTime.Never);      // is written with the coins, or when the window closes
            _rings.Value = saveStateController.GetRings();
            // Without this wait one long press would ring again and again.
            await Wait.Until(() => press.PressStatus.CurrentValue != PressStatus.Down, ct);
        }

        await prizeController.Pay(new(COINS, EXPERIENCE, BellContext.SHORT_CODE + "_win")).Show(BellContext.SHORT_CODE, ct);
    }
}
