/*
 * Enters the scene, the configuration, the sounds and the roots of all screens into Assets under
 * fixed names. The names are the only tie between these entries and whoever asks for them, so a
 * changed name must be changed at the asking end as well.
 */
namespace Quandrel.TitanDash.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Registers all that the game shows and sounds.</summary>
public sealed class TitanDashContent : Content
{
    public override void Register()
    {
        Assets.RegisterScene("TitanDash/Scene", TitanScene.Build);
        Assets.Register("TitanDashConfig", TitanLevels.Config);
        // Passed as a method and not called here: Register itself makes no SoundsConfig.
        Assets.Register("TitanDash/Sounds", Sounds);
        Assets.Register("TitanDashMovementInputUiRoot", MenuScreens.MovementInput);
        Assets.Register("TitanDashMenuUiRoot", MenuScreens.Menu);
        Assets.Register("TitanDashRageAdvertisementPopupUiRoot", MenuScreens.RageOffer);
        Assets.Register("TitanDashMovementUiRoot", RunScreens.Run);
        Assets.Register("TitanDashFightingUiRoot", RunScreens.Fight);
        Assets.Register("TitanDashFlyUiRoot", RunScreens.Flight);
        Assets.Register("TitanDashFailScreenUiRoot", ResultScreens.Fail);
        Assets.Register("TitanDashWinScreenUiRoot", ResultScreens.Win);
    }

    /// <summary>
    /// Steps alone take a list; a further step sound goes between the brackets.
    /// </summary>
    private static SoundsConfig Sounds() => new()
    {
        _upgradeSound = SoundBook.LevelUp, _passGateSound = SoundBook.GateGood, _collectPositiveSound = SoundBook.Pop,
        _collectNegativeSound = SoundBook.GateBad,
        _collectCoinSound = SoundBook.Coin, _breakThroughWallSound = SoundBook.WoodBreak, _punchingSound = SoundBook.Punch,
        _bossGroundCollisionSound = SoundBook.Star, _playerDieSound = SoundBook.Thud, _whooshSound = SoundBook.Whoosh,
        _finalBlowSound = SoundBook.Cannon, _footstepSounds = [SoundBook.Step],
    };
}
