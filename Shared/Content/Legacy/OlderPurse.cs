/*
 * Puts together one root with the Manager, the player's look and a canvas that carries two
 * counters and the offer of gems. The Manager is made before the tree, because its methods become
 * the handlers of the offer's keys. PurseFace copies the Manager's amounts into the labels on
 * every update, while the animator scales the offer, which it knows by name.
 */
namespace Quandrel.Shared.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The purse of the older games, a root of each scene that pays or costs something: counters, the offer of gems, the player's
/// look.</summary>
public static class OlderPurse
{
    /// <summary>The picture, and the name, of what the older games pay with. It never leaves them.</summary>
    public const string Amber = "Amber";

    /// <summary>
    /// Sides -1 and 1 put the counters' centres at -160 and 160; at a width of 290 that leaves 30
    /// free between them.
    /// </summary>
    private const float CounterWidth = 290, Beside = 160, Top = -46, GemSize = 84;

    /// <summary>
    /// The clips name their target "Offer", so the popup has to bear that name. Away, the first
    /// state, holds it at scale 0; Open goes past full size to 1.08 before it settles at 1.
    /// </summary>
    private static readonly StateTable Popping = new StateTable()
        .Add("Away", new Clip("Away", .01f).Scale("Offer", [(0, 0), (1, 0)]))
        .AddTriggered("Open", new Clip("Open", .3f).Scale("Offer", [(0, 0), (.7f, 1.08f), (1, 1)]))
        .AddTriggered("Close", new Clip("Close", .2f).Scale("Offer", [(0, 1), (1, 0)], Ease.InBack));

    /// <param name="gems">What a new player has.</param>
    /// <param name="rewards">None: all companions.</param>
    public static SceneObject Build(int gems = 30, GachaRewards? rewards = null)
    {
        SceneObject gemCounter = Counter(Amber, -1), supplyCounter = Counter("Pumpkin", 1), look = OlderPlayer.Look();
        FirstSight.Name(gemCounter, "Night Garden money");
        FirstSight.Name(supplyCounter, "Picked just for fun");
        var start = new SceneObject("Gem Start", RectTransform.At(Anchor.Centre, 0, 0, 10, 10));
        Animator animator = new(Popping);
        Canvas canvas = new() { Band = CanvasBand.Hud };
        // The icons are found by child names that equal the sprite names given to Counter. Whoever
        // changes "Pumpkin" has to change it in both places, or the lookup finds nothing.
        var manager = new Manager
        {
            gems = gems, gemIcon = gemCounter.Find(Amber)!.Require<Image>(),
            supplyIcon = supplyCounter.Find("Pumpkin")!.Require<Image>(), canvas = canvas,
            gemTemplate = new(static () => Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 0, GemSize, GemSize), Amber)),
            gemStartPoint = start.Transform,
            getGemsAnimator = animator, gachaRewards = rewards ?? OlderCompanions.All, characterVisuals = look.Require<CharacterVisuals>(),
        };
        return new("Purse")
        {
            manager, look,
            new SceneObject("Counters", Canvas.NewRect())
            {
                canvas, animator, gemCounter, supplyCounter, start, Offer(manager),
                new PurseFace
                {
                    Purse = manager, Gems = Amount(gemCounter), Supply = Amount(supplyCounter), Counters = [gemCounter, supplyCounter],
                },
            },
        };
    }

    /// <summary>
    /// The "0" stands only until PurseFace writes the real amount.
    /// </summary>
    private static SceneObject Counter(string icon, int side) =>
        Widgets.Counter(RectTransform.At(Anchor.Top, side * Beside, Top, CounterWidth, 92), icon, "0");

    private static Label Amount(SceneObject counter) => counter.Find("Amount")!.Require<Label>();

    private static SceneObject Offer(Manager manager)
    {
        // The 100 on the key is only text. What is given is up to GetGemsButton, so the two have
        // to be changed together.
        var offer = Widgets.Popup(Amber, 760, 640, Theme.Video, manager.CloseGetGemsPopup,
            Widgets.Icon(RectTransform.At(Anchor.Top, 0, -90, 230, 230), Amber),
            Widgets.Text(RectTransform.At(Anchor.Top, 0, -334, 700, 60), "Free, as often as you like!", Theme.Plain(46)),
            Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 60, 560, 160), "Take 100", Theme.Go, manager.GetGemsButton, size: 70, main: true)
                .Clicking());
        offer.Get<Appearing>()!.Remove();       // the animator opens it
        offer.Name = "Offer";
        // The default vector is a scale of 0, so the offer is not seen before the animator has set
        // its first state.
        offer.Transform.LocalScale = default;
        return offer;
    }
}
