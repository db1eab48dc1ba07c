/*
 * Builds the round level display: one static call assembles the tree and returns its changing
 * parts in a record, so that the caller can wire them without a search. Fill and knob are
 * separate: the fill amount colours the ring, while the knob's parent is the part to turn, so
 * whoever shows progress must set both alike. The star also is the target for flying icons and can
 * supply copies of itself.
 */
namespace Quandrel.Shared.Content;

using Quandrel.Application.TweenedIcons;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The level on a star, in a ring that fills with experience; a knob runs along the ring.</summary>
public sealed record LevelDial(SceneObject Object, SceneObject Star, Label Level, Image Fill, RectTransform Knob, SceneObject Glow)
{
    public const float Size = 122;

    private const float RingWidth = 14, Rim = 7, StarSize = 88, KnobSize = 26, GlowSize = 230;

    public static LevelDial Build(RectTransform place)
    {
        // Overrules the size the caller chose, since the ring needs a square: a place of 122 by
        // 104 becomes 122 by 122.
        place.SizeDelta = new(Size);
        var fill = new Image { Fill = ImageFill.Radial, RingWidth = RingWidth, Colour = Theme.Way.Bottom, FillAmount = 0 };
        // Covers the same square of 108 as the ring, so a turn around its centre keeps the knob on
        // the band, 54 - 14 / 2 = 47 from the middle.
        var knob = RectTransform.Fill(Rim, Rim, Rim, Rim);
        var star = BuildStar();
        var glow = new SceneObject("Level Up Glow", RectTransform.At(Anchor.Centre, 0, 0, GlowSize, GlowSize), active: false)
        {
            new RaysFace { Count = 10, Near = new(255, 236, 130, 230), TurnsPerSecond = 0.06f },
            new SparksFace { Burst = 40, Speed = 700, Size = 18 },
        };
        var dial = new SceneObject("Level Dial", place)
        {
            glow,
            new SceneObject("Disc", RectTransform.Fill()) { Looks.Card(Size / 2, 6) },
            new SceneObject("Ring", RectTransform.Fill(Rim, Rim, Rim, Rim)) { new RingFace { Width = RingWidth } },
            new SceneObject("Fill", RectTransform.Fill(Rim, Rim, Rim, Rim)) { fill },
            new SceneObject("Turn", knob)
            {
                new SceneObject("Knob", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -RingWidth / 2, KnobSize, KnobSize))
                {
                    new PanelFace
                    {
                        Skin = new Skin { Top = 0xFFFFFF, Bottom = 0xF4F2FF, Edge = Theme.Way.Lip, Border = 4, Radius = KnobSize / 2 },
                        ShadowSoftness = 5, ShadowDrop = 3,
                    },
                },
            },
            star,
        };
        return new(dial, star, FlyingCounter.AmountOf(star), fill, knob, glow);
    }

    /// <summary>
    /// Gives itself to Template as a method, not as a finished star; a direct call in its place
    /// would recurse without end.
    /// </summary>
    private static SceneObject BuildStar()
    {
        // Kept in a variable because the target and its extension must point at the rect of this
        // very icon.
        var icon = new Image { Sprite = "LevelStar" };
        var star = new SceneObject("Star", RectTransform.At(Anchor.Centre, 0, 1, StarSize, StarSize))
        {
            new SceneObject("Icon", RectTransform.Fill()) { icon },
            Widgets.Text(RectTransform.At(Anchor.Centre, 0, -3, 60, 44), "1", Theme.OnColour(36, Theme.Way), "Level"),
            new TweenedIconsUITarget
            {
                _counterTemplate = new Template(BuildStar),
                _iconTemplate = new Template(static () => Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 0, 70, 70), "LevelStar")),
                _flyTargetLocation = icon.Rect,
                _maxIconCount = 10,
                _flyStaggerDelay = 0.03f,
            },
        };
        star.Add(new TweenedIconsUITargetIconExtension { _icon = icon.Rect });
        return star;
    }
}
