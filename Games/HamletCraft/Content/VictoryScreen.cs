/*
 * Builds the victory screen as one tree of scene objects and hands the parts that change to
 * HamletCraftVictoryUIRoot. Labels, badge, particles and sound generator are made first, because
 * the root takes them as fields and the tree then places the same instances. The reward reads 0
 * and the village line is empty until something writes to those labels.
 */
namespace Quandrel.HamletCraft.Content;

using Quandrel.Application.Content;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.HamletCraft.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Rounds;

/// <summary>What follows a finished village, which goes on turning in the light behind it.</summary>
public static class VictoryScreen
{
    private static readonly ParticleStyle CoinRain = new()
    {
        Mesh = Treasure.Coin, Size = 1.7f, Speed = 10, SpeedSpread = .5f, Spread = 55, Gravity = 16, Life = 1.1f, Radius = .6f,
        Spin = 400, Glow = .25f,
    };

    public static SceneObject Build()
    {
        var amount = Widgets.Text(RectTransform.At(Anchor.Right, -26, 3, 300, 120), "0", Theme.OnColour(100, Theme.Treat), "Amount");
        var village = Widgets.Text(RectTransform.At(Anchor.Top, 0, -196, 900, 80), "", Theme.Floating(60, Theme.Way), "Village");
        var keys = OfferKeys.Build();
        // Switched off below, so the ×2 is seen only once something activates it, which the root
        // can do through _doubleRewardsIcon.
        var doubled = Widgets.Seal(RectTransform.At(Anchor.TopRight, Anchor.Centre, -6, -12, 130, 130), "×2", Theme.Stop);
        doubled.SetActive(false);
        // No burst or emission is set on the coins here; the root gets hold of them through
        // _softCurrencyParticles.
        var (coins, sounds) = (new Particles { Style = CoinRain }, new SoundGeneratorBehaviour());
        var root = new HamletCraftVictoryUIRoot
        {
            _offer = keys.Require<DoublingOffer>(), _softCurrencyRewardText = amount.Require<Label>(), _villageText = village.Require<Label>(),
            _doubleRewardsIcon = doubled, _softCurrencyParticles = coins, _soundGenerator = sounds, _victorySound = SoundBook.Victory,
        };
        // The reward card stands 26 above OfferKeys.High, so it moves along when the height of the
        // keys changes. The amount and the ×2 are children of that card and move with it.
        var screen = ScreenParts.Screen("VictoryUI", root,
            new SceneObject("Background", RectTransform.Fill())
            {
                new InvisibleGraphic(),
                // comes and goes in its place, with the light: only prize and keys rise
                new SceneObject("Head", RectTransform.At(Anchor.Top, 0, -276, 1040, 400))
                {
                    new Compact(),
                    new SceneObject("Rays",
                        RectTransform.At(Anchor.Top, Anchor.Centre, 0, -160, 2400, 2400)) { new RaysFace { Near = new(255, 214, 110, 26) } },
                    Widgets.Text(RectTransform.At(Anchor.Top, 0, 0, 1040, 230), "A home for all!",
                        Theme.Title(112, Theme.Way) with { Arch = 7 }, "Title"), village,
                },
            },
            new SceneObject("Reward", RectTransform.At(Anchor.Bottom, 0, OfferKeys.High + 26, 480, 150))
            {
                Looks.Card(60, 12), new Appearing { Turn = 3 },
                new SceneObject("Coin", RectTransform.At(Anchor.Left, -24, 10, 184, 184)) { new Image { Sprite = "Coin", Shadow = .3f } }, amount,
                doubled,
                new SceneObject("Fountain", RectTransform.At(Anchor.Left, 95, 60, 10, 10))
                {
                    new SceneObject("Coins", scale: 100, layer: ModelView.UiLayer) { coins }
                },
            },
            keys);
        // The root only refers to the generator; here it becomes a component of the screen itself.
        screen.Add(sounds);
        return screen;
    }
}
