/*
 * Builds the page on which remote values are looked at, added and overridden. A row holds the
 * widgets for all its states at once, many of them on the same spot, and hands them to
 * FirebaseSDKCheatsConfigValueUI, which needs them to show one state at a time. Upper, Lower, Key
 * and Banner fix where things lie in the two lines of a row. The row is built in two ways: once
 * directly, as the first on the page, and through a template for others.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.FirebaseSDK.Cheats;
using Quandrel.Art;
using Quandrel.Runtime;
using static CheatsParts;

/// <summary>The console's page for remote values.</summary>
public sealed class RemoteConfigPage : Content
{
    /// <summary>
    /// Two lines of 112, a margin of 14 above and below, and 8 between them make the 260. A change
    /// of RowHeight moves the lines but not this height.
    /// </summary>
    private const float Height = 260, Half = RowHeight, KeyWidth = 210;

    public override void Register() => CheatsParts.Register("Remote config", static () =>
    {
        // This is the Row of this class, which hides the one of CheatsParts; the same goes for
        // Key. The first row stands on the page from the start and is handed over as
        // _firstTemplate as well, while _rowTemplate gets the method to build more.
        var first = Row();
        return Page("Remote config", new FirebaseSDKCheatsPageUI
        {
            _rowTemplate = new(Row), _firstTemplate = first.Require<FirebaseSDKCheatsConfigValueUI>(),
        }, first);
    });

    /// <summary>The key above, its value below, and what can be done with them to the right.</summary>
    private static SceneObject Row()
    {
        // The label of a known key and the field for a new one lie on the same spot. The field
        // ends at 16 + 500 = 516, so that the choice of kinds fits beside it, from 530 to 690,
        // before the keys begin at 940 - 14 - 210 = 716.
        SceneObject key = Widgets.Text(Upper(20, 600), "", Theme.Plain(42, TextAlign.Left), "Key"),
            newKey = Widgets.TextField(Upper(16, 500), "New key");
        SceneObject kind = Widgets.Text(Lower(20, 180), "", Theme.Soft(38, TextAlign.Left), "Kind"),
            value = Widgets.Text(Lower(200, 470), "", Theme.Plain(42, TextAlign.Left), "Value");
        // Both fields have exactly the place of the value's label, and the switch starts at the
        // same 200, so editing happens where the value was read.
        SceneObject text = Widgets.TextField(Lower(200, 470), "Text"), number = Widgets.TextField(Lower(200, 470), "Number");
        var flag = Widgets.Switch(RectTransform.At(Anchor.BottomLeft, 200, 36, 132, 72), false);
        var kinds = Widgets.Dropdown(Upper(530, 160), "Text", "Number", "Flag");
        // The flag says which of two places a key takes. Add, Override, Edit and Save share the
        // upper one, Reset, Delete and Cancel the lower one, so no more than one of each group can
        // be in sight without overlapping.
        SceneObject create = Key(true, "Add", Theme.Go), change = Key(true, "Override", Theme.Way), reset = Key(false, "Reset", Theme.Stop);
        SceneObject edit = Key(true, "Edit", Theme.Way), delete = Key(false, "Delete", Theme.Stop), save = Key(true, "Save", Theme.Go),
            cancel = Key(false, "Cancel", Theme.Way);
        SceneObject remote = Banner("remote", Theme.Way), local = Banner("overridden", Theme.Treat), own = Banner("only here", Theme.Video);
        return new SceneObject("Value", RectTransform.At(Anchor.Top, 0, 0, RowWidth, Height))
        {
            Looks.Well(30),
            new FirebaseSDKCheatsConfigValueUI
            {
                _keyLabel = key.Require<Label>(), _keyInputField = newKey.Require<TextField>(), _typeDropdown = kinds.Require<Dropdown>(),
                _bannerFromFirebase = remote, _bannerLocalOverride = local, _bannerLocalKey = own,
                _typeLabel = kind.Require<Label>(), _valueLabel = value.Require<Label>(),
                _stringInputField = text.Require<TextField>(), _doubleInputField = number.Require<TextField>(), _boolToggle = flag.Require<Toggle>(),
                _createButton = create.Require<Button>(), _overrideButton = change.Require<Button>(), _resetButton = reset.Require<Button>(),
                _editButton = edit.Require<Button>(), _deleteButton = delete.Require<Button>(), _saveButton = save.Require<Button>(),
                _cancelButton = cancel.Require<Button>(),
            },
            key, newKey, kind, value, text, number, flag, create, change, reset, edit, delete, save, cancel, remote, local, own, kinds,
        };
    }

    private static RectTransform Upper(float x, float width) => RectTransform.At(Anchor.TopLeft, x, -14, width, Half);

    private static RectTransform Lower(float x, float width) => RectTransform.At(Anchor.BottomLeft, x, 14, width, Half);

    /// <summary>
    /// Offsets are counted from the chosen corner, so the sign turns with it: -14 goes down from
    /// the top, 14 goes up from the bottom.
    /// </summary>
    private static SceneObject Key(bool isUpper, string text, in Tone tone) =>
        Widgets.Key(RectTransform.At(isUpper ? Anchor.TopRight : Anchor.BottomRight, -14, isUpper ? -14 : 14, KeyWidth, Half), text, tone, size: 40);

    /// <summary>
    /// A banner reaches from 480 to 680 and so lies over the end of a long value, which may go on
    /// to 670.
    /// </summary>
    private static SceneObject Banner(string text, in Tone tone) => Widgets.Tag(RectTransform.At(Anchor.BottomLeft, 480, 36, 200, 66), text, tone, 3);
}
