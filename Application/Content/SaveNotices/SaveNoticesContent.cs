/*
 * Builds four notices about the save: one after a damaged save, one for a failed or later
 * successful save, one on closing with unsaved progress, and one while another program holds the
 * files. The first three get a root component that receives their labels, buttons or pills, and
 * the last is a bare canvas. The popups share one layout, with the disk icon on top, the text
 * below it and the keys at the bottom.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.SaveNotices;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What the player is told about the save.</summary>
public sealed class SaveNoticesContent : Content
{
    private const float Width = 880;

    public override void Register()
    {
        Assets.Register("Application/SaveRecoveryUI", Recovery);
        Assets.Register("Application/UnsavedUI", Unsaved);
        Assets.Register("Application/CloseUnsavedUI", CloseUnsaved);
        // This one has no root component and no key, so whoever shows it must also take it away.
        Assets.Register("Application/FilesInUse", InUse);
    }

    /// <summary>
    /// The label starts empty, and the root holds a sentence for each of the three outcomes. The
    /// longest must fit the 220 units of the text: it ends 350 + 220 = 570 below the top of the
    /// card, and the key begins at 820 - 50 - 156 = 614.
    /// </summary>
    private static SceneObject Recovery()
    {
        var text = Text(350, 220, "");
        var next = Widgets.Key(RectTransform.Across(0, 50, 156, 60, 60), "Continue", Theme.Go, size: 70, main: true).Tappable();
        return ScreenParts.Screen("SaveRecoveryUI", new SaveRecoveryUIRoot
        {
            _text = text.Require<Label>(),
            _continueButton = next.Require<Button>(),
            _mendedText = "A bit of your save was damaged. We mended it, and kept the old file, just in case. On you go!",
            _lastGoodSaveText = "Your latest save was damaged, so we took the good one from before it. On you go!",
            _newGameText = "Your save was damaged beyond repair, so this is a fresh start. We kept the old file, just in case.",
        }, Widgets.Dimmer(), Widgets.Popup("Phew!", Width, 820, Theme.Way, null, Disk("Tick"), text, next)).OverLoadingScreen();
    }

    /// <summary>Low and small, where no game has its counters, and out of the fingers' way.</summary>
    private static SceneObject Unsaved()
    {
        // Both pills have the same place at the bottom, so they are meant to show one at a time.
        SceneObject unsaved = Pill("Not saved yet. Is your disk full?", 720, Theme.Stop), saved = Pill("Saved!", 330, Theme.Go);
        return ScreenParts.Display("UnsavedUI", new UnsavedUIRoot { _unsaved = unsaved, _saved = saved }, CanvasBand.Cover, unsaved, saved);
    }

    /// <summary>
    /// Keys are placed from the bottom: "Keep playing" reaches 50 + 156 = 206, and "Close anyway"
    /// starts at 230, which leaves 24 between them. The text ends 580 below the top and the upper
    /// key begins at 1000 - 230 - 116 = 654, so a longer text needs a taller card.
    /// </summary>
    private static SceneObject CloseUnsaved()
    {
        var stay = Widgets.Key(RectTransform.Across(0, 50, 156, 60, 60), "Keep playing", Theme.Go, size: 70, main: true).Tappable();
        var close = Widgets.Key(RectTransform.Across(0, 230, 116, 60, 60), "Close anyway", Theme.Stop, size: 54).Tappable();
        return ScreenParts.Screen("CloseUnsavedUI", new CloseUnsavedUIRoot
        {
            _stayButton = stay.Require<Button>(), _closeButton = close.Require<Button>()
        },
            Widgets.Dimmer(), Widgets.Popup("Wait!", Width, 1000, Theme.Stop, null, Disk("Cross"),
                Text(350, 230, "Your latest progress is not saved: your disk seems to be full. Make some room, and we save it at once."), close,
                stay)).OverLoadingScreen();
    }

    /// <summary>Comes before any service: it has no key, and goes by itself.</summary>
    private static SceneObject InUse() => new("FilesInUse", Canvas.NewRect())
    {
        new Canvas { Band = CanvasBand.Cover, SortOrder = 10 },
        Widgets.Popup("One moment!", Width, 640, Theme.Way, null, Disk("Lock"),
            Text(350, 230, "Another program is using your save. Please close it, and the game goes on by itself.")),
    };

    /// <summary>
    /// Ends 90 + 240 = 330 below the card's top, 20 above the texts that start at 350.
    /// </summary>
    private static SceneObject Disk(string sign) => new("Disk", RectTransform.At(Anchor.Top, 0, -90, 240, 240))
    {
        Widgets.Icon(RectTransform.Fill(), "Disk"), Widgets.Icon(RectTransform.At(Anchor.BottomRight, 26, -16, 116, 116), sign),
    };

    /// <summary>
    /// Here y counts downwards from the top of the card, and the minus turns it into the upward
    /// coordinate of the transform.
    /// </summary>
    private static SceneObject Text(float y, float height, string text) =>
        Widgets.Text(RectTransform.Across(1, -y, height, 70, 70), text, Theme.Plain(46) with { Wrap = true });

    /// <summary>
    /// The text starts at 84, just past the icon, which ends at 18 + 64 = 82. The width does not
    /// follow the text: 720 leaves 720 - 84 - 24 = 612 for it, so a longer sentence needs a larger
    /// width from the caller.
    /// </summary>
    private static SceneObject Pill(string text, float width, in Tone tone) => new(text, RectTransform.At(Anchor.Bottom, 0, 24, width, 84))
    {
        Looks.Tag(tone), Widgets.Icon(RectTransform.At(Anchor.Left, 18, 2, 64, 64), "Disk"),
        Widgets.Text(RectTransform.Fill(84, 14, 24, 12), text, Theme.OnColour(38, tone)),
    };
}
