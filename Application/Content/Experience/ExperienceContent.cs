/*
 * Registers and builds the experience popup, whose movement lies in one state table and whose
 * numbers and bar are handed to the root. The triggers Open, Full and Close lead through its life,
 * with Full played for each level reached. Clips find their targets by object name and component
 * type, so "Popup", "Dimmer", "Star", "Glow", "Rays" and "Sparks" must keep both when the tree
 * changes.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Experience;
using Quandrel.Application.Haptics;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The popup that fills the experience bar: it hops up, flashes at every level reached, and hops off.</summary>
public sealed class ExperienceContent : Content
{
    private const float Width = 940, Height = 310, StarSize = 380, NumberSize = 144;

    /// <summary>The star swells and throws sparks, its number bursts out as light, and a ring of rays flares up behind it.</summary>
    private static readonly Clip Full = new Clip("Full", 0.9f)
        .Scale("Star", [(0, 1), (0.12f, 1.4f), (0.3f, 0.92f), (0.42f, 1.05f), (0.55f, 1), (1, 1)])
        .Scale("Glow", [(0, 1), (0.7f, 2.8f), (1, 2.8f)], Ease.OutQuad)
        .Number<Label>("Glow", static (glow, alpha) => glow.Alpha = alpha, [(0, 1), (0.15f, 0.9f), (0.7f, 0), (1, 0)])
        .Scale("Rays", [(0, 0.3f), (0.25f, 1), (1, 1.1f)], Ease.OutQuad)
        .Number<Graphic>("Rays", static (rays, alpha) => rays.Alpha = alpha, [(0, 0), (0.12f, 1), (0.6f, 0.8f), (1, 0)])
        .Switch("Sparks", (0, false), (0.06f, true))
        .Call<SoundGeneratorBehaviour>(0.02f, static sounds => sounds.Play(SoundBook.Success));

    /// <summary>
    /// Full may restart while it still runs, so a second level reached quickly flashes from the
    /// beginning again. Popup and dimmer fade separately: in Close the dimmer begins to fade at 0.3
    /// of the clip, the popup only at 0.75.
    /// </summary>
    private static readonly StateTable States = new StateTable()
        .Add("Away", new Clip("Away", 0.1f)
            .Number<CanvasGroup>("Popup", SetAlpha, [(0, 0), (1, 0)])
            .Number<CanvasGroup>("Dimmer", SetAlpha, [(0, 0), (1, 0)]))
        .AddTriggered("Open", new Clip("Open", 0.35f)
            .Scale("Popup", [(0, 0.5f), (0.55f, 1.08f), (0.8f, 0.98f), (1, 1)])
            .Number<CanvasGroup>("Popup", SetAlpha, [(0, 0), (0.12f, 1), (1, 1)])
            .Number<CanvasGroup>("Dimmer", SetAlpha, [(0, 0), (0.6f, 1), (1, 1)]))
        .AddTriggered("Full", Full, restarts: true)
        .AddTriggered("Close", new Clip("Close", 0.25f)
            .Scale("Popup", [(0, 1), (0.35f, 1.06f), (1, 0.4f)])
            .Number<CanvasGroup>("Popup", SetAlpha, [(0, 1), (0.75f, 1), (1, 0)])
            .Number<CanvasGroup>("Dimmer", SetAlpha, [(0, 1), (0.3f, 1), (1, 0)]));

    public override void Register() => Assets.Register("Application/ExperienceUI", Build);

    private static void SetAlpha(CanvasGroup group, float alpha) => group.Alpha = alpha;

    private static SceneObject Build()
    {
        var level = Number("Number", Theme.Title(NumberSize, Theme.Way));
        // The same size and place as the level's number, so the white copy covers it exactly
        // before it grows. Both labels need the same text, or another number would burst out.
        var glow = Number("Glow", TextStyle.Plain(NumberSize, 0xFFFFFF));
        // Hidden until Full sets it to 1; the clip brings it back to 0 at 0.7 of 0.9, that is
        // 0.63, when it has reached its full scale of 2.8.
        glow.Require<Label>().Alpha = 0;
        var gain = Widgets.Text(
            RectTransform.At(Anchor.TopLeft, StarSize - 20, -34, Width - StarSize - 20, 110), "", Theme.Title(104, Theme.Video), "Gain");
        // Starts at 310, while the star reaches to 166 + 190 = 356, so the bar's left end is
        // tucked 46 under the star. It ends at 890, which leaves 50 to the popup's right edge.
        var bar = Widgets.Bar(RectTransform.At(Anchor.BottomLeft, StarSize - 70, 58, Width - StarSize + 20, 64), 0, Theme.Treat);
        var blocker = new SceneObject("Blocker", RectTransform.Fill(), active: false) { new InvisibleGraphic() };
        // The sound generator must stay on the animator's object: Full calls it by type alone,
        // without an object's name.
        var (animator, haptics, sounds) = (new Animator(States), new HapticsGeneratorBehaviour(), new SoundGeneratorBehaviour());
        var root = new ExperienceUIRoot
        {
            _levelText = level.Require<Label>(), _levelGlowText = glow.Require<Label>(), _animator = animator, _interactionBlocker = blocker,
            _experienceAmountText = gain.Require<Label>(), _experienceSlider = bar.Require<SliderBar>(),
            _hapticsGeneratorBehaviour = haptics, _soundGenerator = sounds, _spinClip = SoundBook.Star,
        };
        // Starts at alpha 0 because the rays belong to Full alone, which raises them and lets them
        // go out again.
        var rays = new RaysFace { Light = 1, Near = new Rgba(255, 200, 90, 230), TurnsPerSecond = 0.06f, Alpha = 0 };
        // Later children cover earlier ones: the card hides whatever of the two figures reaches
        // below its upper edge, and the star lies over card, bar and sparks. The sparks start
        // inactive; Full switches them off at 0 and on at 0.06, so every run wakes them afresh.
        return new SceneObject("ExperienceUI", Canvas.NewRect())
        {
            new Canvas(), root, animator, haptics, sounds, blocker,
            new SceneObject("Dimmer", RectTransform.Fill()) { new CanvasGroup(), Widgets.Shade() },
            new SceneObject("Popup", RectTransform.At(Anchor.Centre, 10, -120, Width, Height))
            {
                new CanvasGroup(),
                new SceneObject("Rays", RectTransform.At(Anchor.Left, Anchor.Centre, StarSize / 2 - 24, 10, 1300, 1300)) { rays },
                GladHero.Create(RectTransform.At(Anchor.Top, 60, -30, 0, 0), 560, -6),
                GladHero.Friend(RectTransform.At(Anchor.Top, 340, -24, 0, 0), 300, 18),
                new SceneObject("Card", RectTransform.Fill()) { Looks.Card(60, 14) },
                bar, gain,
                new SceneObject("Sparks", RectTransform.At(Anchor.Left, StarSize / 2 - 24, 10, 0, 0), active: false)
                {
                    new SparksFace { Burst = 90, Size = 30 },
                },
                new SceneObject("Star", RectTransform.At(Anchor.Left, Anchor.Centre, StarSize / 2 - 24, 10, StarSize, StarSize))
                {
                    new Image { Sprite = "LevelStar", Shadow = 0.35f }, level, glow,
                    Widgets.Tag(RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 36, 230, 66), "My level", Theme.Way, 0),
                },
            },
        };
    }

    /// <summary>
    /// Number and glow both come from here, which keeps their boxes alike: 228 by 190, in the
    /// middle of the star.
    /// </summary>
    private static SceneObject Number(string name, in TextStyle style) =>
        Widgets.Text(RectTransform.At(Anchor.Centre, 0, -10, StarSize * 0.6f, StarSize * 0.5f), "", style, name);
}
