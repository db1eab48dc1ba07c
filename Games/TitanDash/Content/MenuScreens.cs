/*
 * Builds three screens as trees of scene objects: the surface to steer on, the menu before a run,
 * and the popup that offers rage. The menu and the offer make their widgets first, because their
 * UI roots take labels, buttons and keys out of them; ScreenParts then joins root and widgets.
 * Each call builds a new tree, and the methods share nothing but constants. In the menu,
 * LonelyHand watches the upgrade keys each frame.
 */
namespace Quandrel.TitanDash.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Upgrades;
using Quandrel.TitanDash.UI;

/// <summary>What is seen before a run: the glass to steer on, the upgrades, and the offer of rage.</summary>
internal static class MenuScreens
{
    /// <summary>The clock of the next free upgrade hangs below the keys, and has to clear the bar's foot.</summary>
    private const float KeysUp = MilestoneBarContent.Foot + 38;

    public static SceneObject MovementInput()
    {
        // Kept in a local because the display and the glass need the same root: what is steered on
        // the glass has to reach the one on the screen.
        var root = new TitanDashMovementInputUiRoot();
        return ScreenParts.Display("MovementInput", root, CanvasBand.Input, new SceneObject("Glass", RectTransform.Fill())
        {
            new InvisibleGraphic(), new SteeringGlass { Root = root },
        });
    }

    public static SceneObject Menu()
    {
        // The left column is laid out by hand: the rage key starts at 450 and is 116 high, so it
        // ends at 566, ten above this text; this one ends at 666, eight above the titan's level.
        // Whoever makes one higher has to move those below it.
        var level = Widgets.Text(RectTransform.At(Anchor.TopLeft, Theme.Margin, -576, 250, 90), "", Theme.Title(64, Theme.Way), "Level");
        var coins = Widgets.Counter(RectTransform.At(Anchor.TopLeft, Theme.Margin, -330, 240, 0), "Bill", "0");
        var rage = Widgets.Key(RectTransform.At(Anchor.TopLeft, Theme.Margin, -450, 250, 116), "Rage", Theme.Video, size: 52, icon: "Fire")
            .Tappable();
        UpgradeKey kick = UpgradeKeys.Build("Kick", "Fist", Anchor.BottomLeft, Theme.Margin, KeysUp, Theme.Go),
            distance = UpgradeKeys.Build("Distance", "Trophy", Anchor.BottomRight, -Theme.Margin, KeysUp, Theme.Go);
        var root = new TitanDashMenuUiRoot
        {
            _levelText = level.Require<Label>(), _coinsInBankText = coins.GetInChildren<Label>(true)!, _preGameRageAdButton = rage.Require<Button>(),
            _kickLevelKey = kick, _wallDistanceLevelKey = distance,
        };
        var drag = Widgets.Text(
            RectTransform.At(Anchor.Bottom, 0, KeysUp, 340, 170), "Drag to run!", Theme.Floating(72, Theme.Treat) with { Wrap = true }, "Drag");
        drag.HiddenInTheDark();
        return ScreenParts.Display("Menu", root, CanvasBand.Hud, level,
            TitansLevel.Build(RectTransform.At(Anchor.TopLeft, Theme.Margin, -674, 250, 84), 54),
            coins, rage, kick.Object, distance.Object, drag,
            new SceneObject("Hand", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, KeysUp + 240, 150, 150))
            {
                new Image { Sprite = "Hand", Shadow = .35f }, new GuidingHand { Reach = 95, IsLevel = true },
                new LonelyHand { Others = [kick, distance] },
            }.HiddenInTheDark());
    }

    /// <summary>Points only while no upgrade does: one thing at a time.</summary>
    private sealed class LonelyHand : Component
    {
        public required UpgradeKey[] Others { get; init; }

        /// <summary>
        /// Scaled to nothing and not deactivated, so that this update keeps running and can bring
        /// the hand back once neither key points. It writes the scale each frame, so a scale set
        /// elsewhere on the hand doesn't last.
        /// </summary>
        protected override void OnLateUpdate() => Transform.LocalScale = new(Array.Exists(Others, static key => key.IsPointing) ? 0 : 1);
    }

    public static SceneObject RageOffer()
    {
        var watch = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 60, 640, 150), "Start in rage", Theme.Video, size: 60, icon: "Video", main: true)
            .PaidByVideo();
        ModelView hero = new() { Scale = 330, Angles = new(-4, 150, 0) }, titan = new() { Scale = 290, Angles = new(-4, 140, 0) };
        SceneObject before = new("Hero", RectTransform.At(Anchor.Top, Anchor.Centre, -170, -670, 10, 10)) { hero },
            behind = new("Titan", RectTransform.At(Anchor.Top, Anchor.Centre, 200, -610, 10, 10)) { titan };
        hero.Show(TitanFighters.Raging());
        // The titan is chosen once, while the popup is built: the one of the dream if the scene
        // has a Dreaming, otherwise the Viking.
        titan.Show(TitanFighters.Fleeing(Scenes.Find<Dreaming>() is { } dreaming ? dreaming.Dream.Titan : Titans.Viking));
        var popup = Widgets.Popup("Rage!", 860, 1120, Theme.Video, static () => { },
            new SceneObject("Night", RectTransform.Fill(36, 410, 36, 60))
            {
                new Image { Radius = 44, Top = Palette.Violet, Bottom = Palette.Orange, Colour = Rgba.White },
            },
            Widgets.Icon(RectTransform.At(Anchor.Top, Anchor.Centre, -170, -360, 600, 600), "Fire"),
            behind, before,
            Widgets.Text(
                RectTransform.At(Anchor.Bottom, 0, 240, 740, 150),
                $"For {TitanLevels.RageSeconds} seconds every colour\ncounts, and nothing stops you!", Theme.Plain(50) with { Wrap = true }),
            watch);
        // The popup's own action above is empty, so closing depends on this button, which the root
        // receives. It is found by name: without a child called Cross, building the screen fails
        // here.
        var close = popup.Find("Cross")!.Closing();
        return ScreenParts.Screen("RageOffer",
            new TitanDashRageAdvertisementPopupUiRoot { _adButton = watch.Require<Button>(), _closeButton = close.Require<Button>() },
            Widgets.Dimmer(), popup);
    }
}
