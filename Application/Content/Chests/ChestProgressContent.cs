/*
 * Registers the builder of the chest bar's screen and ties its parts together. The root receives
 * the slider, and a change of its value sets off EagerChest, which fills the visible bar, shakes
 * the chest and, at 0, lets it jump among sparks. Opening and closing belong to the animator,
 * whose clips look for an object named "Popup" with a CanvasGroup, so the state table and the tree
 * in Build must change together.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.ChestRewards;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The chest bar fills at the winner's feet, with the chest that it leads to; he stands above it, in his game's own light.</summary>
public sealed class ChestProgressContent : Content
{
    private const string Chest = "Next";
    private const float Width = 860, Height = 140, FromBottom = 76, ChestWidth = 290, PercentWidth = 236, Closing = 0.4f;

    /// <summary>
    /// Key times are shares of a clip's length: in Open the popup is opaque at 0.12 of 0.4, about
    /// 0.05, long before it stops swelling. Away holds alpha at 0 from end to end, so nothing shows
    /// in that state.
    /// </summary>
    private static readonly StateTable States = new StateTable()
        .Add("Away", new Clip("Away", 0.1f)
            .Number<CanvasGroup>("Popup", Fade, [(0, 0), (1, 0)]))
        .AddTriggered("Open", new Clip("Open", 0.4f)
            .Scale("Popup", [(0, 0.5f), (0.5f, 1.08f), (0.8f, 0.98f), (1, 1)])
            .Number<CanvasGroup>("Popup", Fade, [(0, 0), (0.12f, 1), (1, 1)]))
        .AddTriggered("Close", new Clip("Close", Closing)
            .Scale("Popup", [(0, 1), (0.35f, 1.06f), (1, 0.4f)])
            .Number<CanvasGroup>("Popup", Fade, [(0, 1), (0.7f, 1), (1, 0)]));

    public override void Register() => Assets.Register("Application/ChestProgressUI", Build);

    private static void Fade(CanvasGroup group, float alpha) => group.Alpha = alpha;

    private static SceneObject Build()
    {
        var percent = Widgets.Text(RectTransform.At(Anchor.Left, 16, 4, PercentWidth, 110), "", Theme.Title(84, Theme.Treat), "Percent");
        var bar = new BarFace { Tone = Theme.Treat };
        // Holds what is still missing, not what is reached: a value of 0.25 gives the bar a share
        // of 0.75.
        var slider = new SliderBar { Interactable = false, CatchesTouches = false, Value = 1 };
        var chest = ChestStage.Chest(Chests.Common, Chest, 0.42f);
        var rays = new RaysFace { Near = new(255, 236, 150, 230), TurnsPerSecond = 0.06f, Alpha = 0.6f };
        var sparks = new SparksFace { Speed = 1500 };
        // Sets the chest's own position, angles and scale at every update, so move the chest by
        // its parent. The moment of filling is kept and never cleared, hence one jump for each
        // EagerChest.
        var eager = new EagerChest { Chest = chest, Bar = bar, Missing = slider, Rays = rays, Sparks = sparks };
        var blocker = new SceneObject("Blocker", RectTransform.Fill(), active: false) { new InvisibleGraphic() };
        var (animator, sounds) = (new Animator(States), new SoundGeneratorBehaviour());
        var place = RectTransform.At(Anchor.BottomRight, Anchor.Centre, -ChestWidth / 2 - 8, 26, 0, 0);
        // Rays come before the card to shine from behind it. The bar gets 860 - 260 - 296 = 304
        // between percentage and chest.
        return new SceneObject("ChestProgressUI", Canvas.NewRect())
        {
            new Canvas(), animator, sounds, blocker,
            new SceneObject("Popup", RectTransform.At(Anchor.Bottom, 0, FromBottom, Width, Height))
            {
                new CanvasGroup(),
                new SceneObject("Rays", RectTransform.At(Anchor.Right, Anchor.Centre, -ChestWidth / 2, 50, 760, 760)) { rays },
                new SceneObject("Card", RectTransform.Fill()) { Looks.Card(Height / 2, 12) },
                new SceneObject("Bar", RectTransform.Fill(PercentWidth + 24, 42, ChestWidth + 6, 42)) { bar },
                percent, Widgets.Tag(RectTransform.At(Anchor.Top, Anchor.Centre, -40, 0, 250, 56), "Next chest", Theme.Way, degrees: 2),
                new SceneObject("Chest", place)
                {
                    eager, slider, chest, new SceneObject("Sparks", RectTransform.At(Anchor.Centre, 0, 160, 0, 0)) { sparks },
                },
            },
            new ChestProgressUIRoot
            {
                _levelRewardAmountText = percent.Require<Label>(), _animator = animator, _interactionBlocker = blocker, _chestSlider = slider,
                _soundGenerator = sounds, _chestProgressIncreaseClip = SoundBook.Tick, _chestProgressFinishedClip = SoundBook.ChestWobble,
            },
        };
    }
}
