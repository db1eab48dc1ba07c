/*
 * Builds the overlays for sailing: the task box with its progress bar, name tags, and markers that
 * point to enemies, home and castaways. Each public method makes the rects, labels and templates
 * first, then gives the same instances both to a root component, which works on them, and to the
 * scene tree, which shows them. The three marker screens differ in icon, tone and rank, and share
 * Marker for the look, Low and High for the corners and Compass for the assembly. Wide is applied
 * to name tags and markers, but not to the progress box.
 */
namespace Quandrel.BargeBrawl.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;

/// <summary>What lies over the sea while one sails.</summary>
internal static class PlayScreens
{
    /// <summary>
    /// Insets of a marker's centre from the edges of the screen: Side from left and right, Top and
    /// Bottom from the edges they are named after. Low and High turn them into corner rects.
    /// </summary>
    private const float MarkerSize = 64, Side = 60, Top = 490, Bottom = 220;

    /// <summary>So far down reach the plates at the top: whoever swims behind them keeps his marker below.</summary>
    private const float Plates = 450;

    /// <summary>Whoever can still be seen needs no marker, which would lie on his face.</summary>
    private const float Beyond = 1.9f;

    public static SceneObject Progress()
    {
        // The label, the bar and the box are made before the screen because the root and the tree
        // must hold the same instances; a second label in the tree would never show the objective.
        var text = new Label("", Theme.Plain(36));
        var steps = Widgets.Steps(RectTransform.Across(0, 18, 22, 34, 34), 0, 1, Theme.Go);
        // Takes the bar out of the Column's layout, so that it keeps its own place across the box
        // and the box is fitted to the text alone.
        steps.Add(new LayoutItem { Ignored = true });
        var box = RectTransform.At(Anchor.Top, 0, -200, 390, 98);
        return ScreenParts.Display("LevelProgressBarUI",
            new LevelProgressBarUIRoot { _objectiveText = text, _textBoxTransform = box, _steps = steps.Require<SliderBar>() }, CanvasBand.Hud,
            new SceneObject("Place", RectTransform.Fill())
            {
                new BelowTask(), new SceneObject("Box", box)
                {
                    Looks.Card(36), new Column { FitWidth = true, FitHeight = true, Padding = new(38, 48, 38, 12) },
                    new SceneObject("Text", RectTransform.At(Anchor.Top, 0, 0, 0, 0)) { text, new FittedSize() }, steps,
                },
            });
    }

    public static SceneObject NameTags()
    {
        // One rect serves as the root's container and as the "Tags" object, so tags made from the
        // template appear under it. The tree holds no tag at first.
        var tags = RectTransform.Fill();
        return Wide(ScreenParts.Display("NameTagUI", new NameTagUIRoot { _nameTagTemplate = NameTag, _nameTagContainer = tags }, CanvasBand.Labels,
            new SceneObject("Tags", tags)));
    }

    public static SceneObject Enemies()
    {
        // With 0 the corners lie at (60, 220) and (-60, -490), inside the screen. With Beyond they
        // move out by 1.9 * 64 = 121.6: the low one to (-61.6, 98.4), the high one to 61.6 past
        // the right edge. Its height would be -368.4, but the Min holds it at -450, below the
        // plates.
        var root = new BargeBrawlEnemyIndicatorUIRoot
        {
            _targetTemplate = Marker("Sword", Theme.Stop), _targetContainer = RectTransform.Fill(), _targetMinLocation = Low(0),
            _targetMaxLocation = High(0),
            _fadeMinLocation = Low(Beyond), _fadeMaxLocation = High(Beyond),
        };
        // Compass reads the corners by position: the target pair must come first, low before high,
        // since that pair also bounds the markers' places. Rank 2 makes enemies give way to
        // castaways (1) and home (0).
        return Compass("BargeBrawlEnemyIndicatorUI", root, 2, root._targetContainer,
            root._targetMinLocation, root._targetMaxLocation, root._fadeMinLocation, root._fadeMaxLocation);
    }

    public static SceneObject Home()
    {
        // Home has rank 0, so its marker keeps its place against both other kinds.
        var root = new BargeBrawlHomeIndicatorUIRoot
        {
            _targetTemplate = Marker("HomeIsland", Theme.Go), _targetContainer = RectTransform.Fill(), _targetMinLocation = Low(0),
            _targetMaxLocation = High(0),
            _fadeMinLocation = Low(Beyond), _fadeMaxLocation = High(Beyond),
        };
        return Compass("BargeBrawlHomeIndicatorUI", root, 0, root._targetContainer,
            root._targetMinLocation, root._targetMaxLocation, root._fadeMinLocation, root._fadeMaxLocation);
    }

    public static SceneObject Castaways()
    {
        // Rank 1 puts castaways between home and enemies when markers want the same place.
        var root = new BargeBrawlRescueIndicatorUIRoot
        {
            _targetTemplate = Marker("Hand", Theme.Treat), _targetContainer = RectTransform.Fill(), _targetMinLocation = Low(0),
            _targetMaxLocation = High(0),
            _fadeMinLocation = Low(Beyond), _fadeMaxLocation = High(Beyond),
        };
        return Compass("BargeBrawlRescueIndicatorUI", root, 1, root._targetContainer,
            root._targetMinLocation, root._targetMaxLocation, root._fadeMinLocation, root._fadeMaxLocation);
    }

    private static readonly Template<BargeBrawlNameTag> NameTag = new(static () =>
    {
        // Made inside the factory, so that each tag has a label and flag image of its own; outside
        // it, all tags would show the same name.
        var (name, flag) = (new Label("", Theme.Plain(36)), new Image { Shadow = .2f });
        return new("Name Tag", RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 0, 0, 268, 62))
        {
            new BargeBrawlNameTag { _nameText = name, _flagImage = flag, _flagList = Flags(), _nameList = Nicknames.All, _offset = new(0, 3.1f, 0) },
            Looks.Card(31, 6),
            new SceneObject("Flag", RectTransform.At(Anchor.Left, 12, 3, 60, 60)) { flag },
            new SceneObject("Name", RectTransform.Fill(72, 6, 16, 2)) { name },
        };
    });

    /// <summary>
    /// Sprite names count from 1 while the array counts from 0: index 0 holds "Flag1", and the last
    /// is "Flag" with RacerCount itself.
    /// </summary>
    private static Sprite[] Flags() => [.. Enumerable.Range(1, Icons.RacerCount).Select(static number => new Sprite($"Flag{number}"))];

    /// <param name="rank">Where two markers want the same place, the lower one has it.</param>
    private static SceneObject Compass(string name, Component root, int rank, RectTransform container, params ReadOnlySpan<RectTransform> corners)
    {
        // Needs at least two corners, or the indexing throws. The container is the rect the root
        // already holds.
        var markers = new SceneObject("Markers", container) { new SideBySide { Rank = rank, Lowest = corners[0], Highest = corners[1] } };
        // The corners enter the tree under the container, so their anchors are measured against
        // the same rect as the markers.
        foreach (var corner in corners) markers.Add(new SceneObject("Corner", corner));
        return Wide(ScreenParts.Display(name, root, CanvasBand.Labels, markers));
    }

    /// <summary>Goes on over the sea that a wide window shows beside the view.</summary>
    private static SceneObject Wide(SceneObject screen)
    {
        screen.Require<Canvas>().IsWide = true;
        return screen;
    }

    /// <param name="beyond">How much further out, in sizes of a marker.</param>
    private static RectTransform Low(float beyond) =>
        RectTransform.At(Anchor.BottomLeft, Anchor.Centre, Side - beyond * MarkerSize, Bottom - beyond * MarkerSize, 0, 0);

    /// <inheritdoc cref="Low"/>
    private static RectTransform High(float beyond) =>
        RectTransform.At(Anchor.TopRight, Anchor.Centre, beyond * MarkerSize - Side, MathF.Min(beyond * MarkerSize - Top, -Plates), 0, 0);

    /// <summary>
    /// Each call makes a separate template that keeps its icon and tone.
    /// </summary>
    private static Template<WaypointGuideCompassUITarget> Marker(string icon, Tone tone) => new(() =>
    {
        // The needle's rect goes to three places below: the target that turns it, the face that
        // draws by it and the "Needle" object. They have to stay one instance. The icon and
        // distance are siblings of the needle, so they do not turn with it.
        var (needle, group, distance) = (RectTransform.Fill(), new CanvasGroup(), new Label("", Theme.Floating(32, tone)));
        return new("Marker", RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 0, 0, MarkerSize, MarkerSize))
        {
            new WaypointGuideCompassUITarget { _fadeGroup = group, _rotatingTransform = needle },
            new BargeBrawlDistanceIndicatorBehaviour { _distanceLabel = distance }, group,
            new SceneObject("Look", RectTransform.Fill())
            {
                new CompassFace { Tone = tone, Needle = needle },
                new SceneObject("Needle", needle), Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 2, 57, 57), icon),
                new SceneObject("Distance", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, -19, 200, 52)) { distance },
            },
        };
    });
}
