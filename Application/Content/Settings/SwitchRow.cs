/*
 * Builds card rows with a sign, a text and a switch, and the two kinds of switch that go into
 * them. A caller first makes a switch with GlidingSwitch or PlainSwitch, then hands it to Build,
 * which places it in the row; the caller keeps the switch to read its Toggle. Both kinds pass
 * through Sounding, which adds the sound components.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Settings;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A line of a card that says what a switch does, and the switch.</summary>
public static class SwitchRow
{
    public const float Height = 126;

    private const float WellWidth = 132, WellHeight = 72, KnobSize = 66, Touch = 104;

    /// <param name="y">Of the upper edge, down from that of the card.</param>
    public static SceneObject Build(float y, string icon, string text, SceneObject toggle, string note = "")
    {
        // The sign ends at 24 + 88 = 112 and a gliding switch takes 16 + 160 = 176 from the right,
        // so the text keeps clear of both.
        const float left = 138, right = 190;
        var row = new SceneObject(text, RectTransform.Across(1, -y, Height, 50, 50)) { Looks.Well(), Sign(icon) };
        // With a note the text runs from 16 to 74 below the upper edge and the note from 72 to
        // 110; without one the text reaches down to 106.
        row.Add(Widgets.Text(RectTransform.Fill(left, note.Length > 0 ? 52 : 20, right, 16), text, Theme.Plain(44, TextAlign.Left)));
        if (note.Length > 0) row.Add(Widgets.Text(RectTransform.Fill(left, 16, right, 72), note, Theme.Soft(32, TextAlign.Left), "Note"));
        row.Add(toggle);
        return row;
    }

    /// <summary>A switch whose knob glides, and which shows a cross while it is off.</summary>
    public static SceneObject GlidingSwitch()
    {
        // Half of what the well is longer than high: (132 - 72) / 2 = 30. The knob rests 30 right
        // of the centre when on and 30 left when off, and the cross sits at the right, where the
        // knob then leaves room.
        float end = (WellWidth - WellHeight) / 2;
        SceneObject off = new("Off", RectTransform.At(Anchor.Centre, 0, 0, WellWidth, WellHeight))
        {
            Well(Theme.WellDeep, Theme.Well),
            Widgets.Icon(RectTransform.At(Anchor.Centre, end, 0, 40, 40), "Cross", shadow: 0),
        };
        // Markers without size, from which the tween takes the two ends; their height of 2 is that
        // of the knob, so it moves level.
        SceneObject offEnd = new("Off Position", RectTransform.At(Anchor.Centre, -end, 2, 0, 0)),
            onEnd = new("On Position", RectTransform.At(Anchor.Centre, end, 2, 0, 0));
        var knob = new SceneObject("Knob", RectTransform.At(Anchor.Centre, end, 2, KnobSize, KnobSize))
        {
            new PanelFace
            {
                Skin = new Skin { Top = Theme.Paper.Top, Bottom = Theme.Paper.Bottom, Edge = Theme.Paper.Lip, Radius = KnobSize / 2, Lip = 6 },
                ShadowSoftness = 8, ShadowDrop = 6,
            },
        };
        // The object is larger than its well, 160 by 104 against 132 by 72. Half of the extra 28
        // lies at the right, so the well ends 16 + 14 = 30 from the edge, as in PlainSwitch.
        return new SceneObject("Switch", RectTransform.At(Anchor.Right, -16, 0, WellWidth + 28, Touch))
        {
            new Toggle(),
            new SwitchToggleUITween
            {
                _handleRectTransform = (RectTransform)knob.Transform, _offPosition = (RectTransform)offEnd.Transform,
                _onPosition = (RectTransform)onEnd.Transform, _offIcon = off,
            },
            new SceneObject("On", RectTransform.At(Anchor.Centre, 0, 0, WellWidth, WellHeight)) { Well(Theme.Go.Bottom, Theme.Go.Top) },
            off, offEnd, onEnd, knob,
        }.Sounding();
    }

    public static SceneObject PlainSwitch() => Widgets.Switch(RectTransform.At(Anchor.Right, -30, 0, WellWidth, WellHeight), on: false).Sounding();

    private static SceneObject Sounding(this SceneObject toggle)
    {
        toggle.Add(new SoundGeneratorBehaviour());
        toggle.Add(new SoundUIToggleBehaviour());
        return toggle;
    }

    /// <summary>A white edge and no dark line: it is not to be pressed.</summary>
    private static SceneObject Sign(string icon) => new("Sign", RectTransform.At(Anchor.Left, 24, 0, 88, 88))
    {
        Looks.Tag(Theme.Way, 28),
        new SceneObject(icon, RectTransform.At(Anchor.Centre, 0, 0, 62, 62)) { new Image { Sprite = icon, SignLine = Theme.Way.Line } },
    };

    private static PanelFace Well(Rgba top, Rgba bottom) => new()
    {
        Skin = new Skin { Top = top, Bottom = bottom, Edge = top, Light = Theme.Ink.Fade(0.16f), LightHeight = 5, Radius = WellHeight / 2 },
        ShadowSoftness = 0,
    };
}
