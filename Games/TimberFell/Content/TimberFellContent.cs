/*
 * Ties asset names to the builders of the game's scene, its screens and two configs. Register
 * hands over methods and lambdas, not finished objects, so the strings are the keys under which
 * these can be found. The screens and the scene are built by the other classes here, while sounds
 * and offers are put together in place.
 */
namespace Quandrel.TimberFell.Content;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.PremiumCurrencyConversion;
using Quandrel.TimberFell.Sounds;

/// <summary>Registers all that the game shows, and its prices and sounds.</summary>
public sealed class TimberFellContent : Content
{
    public override void Register()
    {
        Assets.RegisterScene("TimberFellScene", TimberScene.Build);
        Assets.Register("TimberFell/OverlayUI", OverlayScreen.Build);
        Assets.Register("TimberFell/UpgradeUI", UpgradeScreen.Build);
        Assets.Register("TimberFell/LevelRewardsUI", RewardsScreen.Build);
        Assets.Register("TimberFell/GoHomeConfirmationUI", QuestionScreens.GoHome);
        Assets.Register("TimberFell/PremiumCurrencyToCoinsOfferPopupUI", QuestionScreens.Offer);
        Assets.Register("TimberFell/Sounds", static () => new SoundsConfig
        {
            _woodCuttingSounds = [SoundBook.Chop], _treeFelledSound = SoundBook.TreeFall, _carTransitionEnterSound = SoundBook.Car,
            _carTransitionExitSound = SoundBook.Car, _coinCollectingSound = SoundBook.Coin, _woodLogCollectingSound = SoundBook.PickUp,
            _collectPowerUpSound = SoundBook.LevelUp, _powerUpSpawnSound = SoundBook.Reveal,
        });
        // The first offer keeps the defaults of its config class; the second alone is set here as
        // a Badge with coin factor 3, discount 0.25 and a time limit.
        Assets.Register("TimberFell/PremiumCurrencyConversionOfferCollectionConfig", static () => new PremiumCurrencyConversionOfferCollectionConfig
        {
            _offers =
            [
                new(),
                new()
                {
                    _offerType = IPremiumCurrencyConversionOfferConfig.Type.Badge, _upgradeCoinsFactor = 3, _discount = 0.25f, _isTimeLimited = true,
                },
            ],
        });
    }
}
