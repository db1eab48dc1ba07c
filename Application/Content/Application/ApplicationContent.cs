/*
 * Gives the shell's assets their keys and the functions that build them; Register hands over the
 * functions, not finished objects. Settings come from a plain constructor, the backdrop from one
 * call to ScreenParts, and the closing notice from Failure, which puts together its own canvas
 * with a dimmer and a popup.
 */
namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What the shell itself needs: its settings, the backdrop before the first game, and the last words.</summary>
public sealed class ApplicationContent : Content
{
    public override void Register()
    {
        Assets.Register("Application/ApplicationConfigs", static () => new ApplicationConfigs());
        Assets.Register("Application/PregameUI", static () => ScreenParts.Screen(
            "Pregame", new ApplicationPregameUIRoot(), Widgets.Backdrop(Theme.ShopTop, Theme.ShopBottom)));
        Assets.Register("Application/FailureNotice", Failure);
    }

    private static SceneObject Failure()
    {
        // The path is put together when the notice is built and shown as it is, so that the player
        // can find the log. It wraps within 130 units, from 460 to 590 below the popup's top; the
        // key begins at 664 (880 - 60 - 156), so a longer text here soon runs into it.
        string log = Path.Combine(Product.DataFolder, Product.LogName);
        var text = Theme.Plain(44) with { Wrap = true };
        return new SceneObject("FailureNotice", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Cover, SortOrder = 10 },
            Widgets.Dimmer(),
            Widgets.Popup("Sorry!", 920, 880, Theme.Stop, null,
                Widgets.Text(
                    RectTransform.At(Anchor.Top, 0, -150, 800, 220),
                    $"{Product.Name} has to close: something went wrong that it cannot mend. Your progress is saved.", text),
                Widgets.Text(RectTransform.At(Anchor.Top, 0, -400, 800, 60), "What happened is written in", Theme.Soft(38) with { Wrap = true }),
                Widgets.Text(RectTransform.At(Anchor.Top, 0, -460, 820, 130), log, Theme.Soft(32) with { Wrap = true }),
                Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 60, 560, 156), "Close", Theme.Go, size: 66, main: true)),
        };
    }
}
