/*
 * Builds the tree of objects for the picture's overlay. Build calls BuildBoost twice and
 * BuildBadge once; each gives back its finished object together with the buttons, labels and
 * images inside it, and those same instances go into the fields of OverlayUIRoot. What changes
 * during play is therefore reached through these fields and not by name. The notice, the dials and
 * the timers begin switched off, and the offer begins at scale zero.
 */
namespace Quandrel.TimberFell.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.TimberFell.PremiumCurrencyConversion;
using Quandrel.TimberFell.UI;

/// <summary>The two boosts in the lower corner, the offer above them, and the word that nothing more can be carried.</summary>
public static class OverlayScreen
{
    /// <summary>
    /// Timer is the width of the plate below the offer, and also decides how far the offer stays
    /// from the edge.
    /// </summary>
    private const float Key = 144, Ring = 22, Badge = 150, Timer = 236;

    /// <summary>What is said at the foot of the picture lies below all keys.</summary>
    private const float AboveHints = 190;

    public static SceneObject Build()
    {
        // Strength sits at 190 + 188 = 378 and speed at 190. With keys 144 high, 44 remain between
        // them.
        var (strength, speed) = (BuildBoost("Fist", "Chop harder", AboveHints + 188), BuildBoost("Bolt", "Walk faster", AboveHints));
        var notice = RectTransform.At(Anchor.Bottom, -24, 86, 550, 100);      // nothing leads there
        // Hidden twice, by being inactive and by an alpha of 0: whoever shows it has to undo both.
        // It lets touches through to what lies beneath.
        var full = new SceneObject("Full", notice, active: false)
        {
            new CanvasGroup { Alpha = 0, BlocksTouches = false }, Looks.Tag(Theme.Treat, 50),
            Widgets.Icon(RectTransform.At(Anchor.Left, Anchor.Centre, 20, 6, 130, 130), "Log"),
            Widgets.Text(RectTransform.Fill(96, 12, 30, 10), "Full! To the saw mill", Theme.OnColour(50, Theme.Treat)),
        };
        var offer = BuildBadge(out var badge);
        var root = new OverlayUIRoot
        {
            _isFullNotification = notice,
            _strengthPowerUpDial = strength.Dial, _strengthPowerUpButton = strength.Button, _strengthTimerImage = strength.Fill,
            _strengthBoosterTimerText = strength.Time, _strengthBoosterUseText = strength.Use,
            _speedPowerUpDial = speed.Dial, _speedPowerUpButton = speed.Button, _speedTimerImage = speed.Fill,
            _speedBoosterTimerText = speed.Time, _speedBoosterUseText = speed.Use, _premiumCurrencyConversionBadge = badge,
        };
        // Only the notice is wrapped by BesideHints; the root still holds the notice's own
        // rectangle.
        var screen = ScreenParts.Display(
            "OverlayUI", root, CanvasBand.Hud, BesideHints.Around(full), strength.Object, speed.Object, offer);
        screen.Add(new CanvasGroup());
        // No canvas is added in this method, so this can only follow the call to Display, whose
        // result has to carry one.
        screen.Require<Canvas>().IsWide = true;
        return screen;
    }

    /// <summary>
    /// Gives back the inner parts beside the object, since the root needs each of them and would
    /// otherwise have to search the tree.
    /// </summary>
    private static (SceneObject Object, Button Button, SceneObject Dial, Image Fill, Label Time, Label Use) BuildBoost(
        string icon, string effect, float y)
    {
        var (button, fill) =
            (new Button(), new Image { Fill = ImageFill.Radial, RingWidth = Ring, Colour = Theme.Video.Top, Bottom = Theme.Video.Bottom });
        var (time, use) =
            (new Label("", Theme.Floating(46, Theme.Video)), new Label("<sprite name=\"BoostToken\">1", Theme.Floating(46, Theme.Video)));
        var dial = new SceneObject("Ring", RectTransform.Fill(9, 9, 9, 9), active: false) { fill };
        // Time and Use lie on the very same spot. Time begins inactive and Use active, so they
        // have to be switched in turn, or one text covers the other.
        var boost = new SceneObject(icon, RectTransform.At(Anchor.BottomLeft, Theme.Margin, y, Key, Key))
        {
            button, Looks.Card(Key / 2), dial, Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 6, 104, 104), icon),
            new SceneObject("Time", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 6, 200, 56), active: false) { time },
            FirstSight.Of(effect, RectTransform.At(Anchor.Right, Anchor.Left, 2, 58, 320, 60), TextAlign.Left),
            new SceneObject("Use", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 6, 200, 56)) { use },
        };
        return (boost.Tappable(), button, dial, fill, time, use);
    }

    private static SceneObject BuildBadge(out PremiumCurrencyToCoinsOfferBadgeBehaviour badge)
    {
        // The plate is wider than the badge and centred on it, so half of the plate, 236 / 2 =
        // 118, is kept from the edge, and a gutter more.
        var (container, button, timer) =
            (RectTransform.At(Anchor.BottomRight, Anchor.Centre, -Timer / 2 - Theme.Gutter, AboveHints + 104, Badge, Badge), new Button(),
                new Label("", Theme.OnColour(36, Theme.Stop)));
        // The default is zero on all axes: the badge is active but has no size until its container
        // is scaled up. Everything on it hangs below that container and grows along.
        container.LocalScale = default;
        badge = new() { _container = container, _badgeButton = button, _timerLabel = timer };
        return new SceneObject("Offer", container)
        {
            badge, button, new RaysFace { Count = 10, Near = new(255, 240, 150, 200), TurnsPerSecond = 0.05f },
            Widgets.Icon(RectTransform.At(Anchor.Centre, -8, 14, 150, 150), "Bill"),
            Widgets.Icon(RectTransform.At(Anchor.Centre, 48, -24, 82, 82), "PC"),
            new SceneObject("Timer", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 2, Timer, 58))
            {
                Looks.Tag(Theme.Stop, 28), new SceneObject("Text", RectTransform.Fill(12, 8, 12, 6)) { timer },
            },
            Widgets.Tag(RectTransform.At(Anchor.Top, Anchor.Centre, -30, -6, 130, 54), "Sale!", Theme.Stop),
            FirstSight.Of("Money for gems", RectTransform.At(Anchor.Left, Anchor.Right, -12, 0, 380, 60), TextAlign.Right),
        }.Tappable();
    }
}
