/*
 * Builds what the player sees and touches over the battle: the playable cards, locked places for
 * cards still to come, the riches bar, the headline and the first tapping hand. The constructor
 * lays out the hand and keeps the parts that BattleScene passes to the engine, which gets the card
 * template and the row to put cards in. Card and Later use the same sizes, so a locked place looks
 * like a card asleep. Headline and FirstStep stand on canvases of their own and are made after the
 * engine, since they ask the praise and the engine while the battle runs.
 */
namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What lies over the battle: how much there is to spend, on whom, and a word of advice.</summary>
internal sealed class CardRow
{
    /// <summary>Each card has its place in all battles, so that the thumb finds it.</summary>
    private const int Places = 5;

    /// <summary>
    /// The heights build on each other from the lower edge: RichesAt is 24 + 236 + 80 + 92 = 432,
    /// which leaves room for the badge that sticks out above a card. The headline's line then lies
    /// at 432 + 96 = 528. A taller card or badge moves both up.
    /// </summary>
    private const float CardWide = 188, CardHigh = 236, Gap = 14, Foot = 24, ModelScale = 104,
        TabWide = 172, TabHigh = 80, RichesAt = Foot + CardHigh + TabHigh + 92, AboveRiches = 96, AdviceSeconds = 6;

    /// <summary>
    /// Swells to 1.14 after .075 seconds and ends at 1 again, so that playing it over and over does
    /// not leave the count larger.
    /// </summary>
    private static readonly Clip Jump = new Clip("Jump", .25f).Scale("", [(0, 1), (.3f, 1.14f), (1, 1)]);

    /// <param name="number">Of the battle; the first is 0.</param>
    public CardRow(Season season, Battle battle, int number)
    {
        var army = Army.Of(season);
        Template = new(Card);
        Count = new("0", Theme.Plain(56) with { Tabular = true });
        Beat = new(Jump);
        // One gap fewer than there are cards: 5 * (188 + 14) - 14 = 996, the same width as the
        // riches bar above. That width is written there as a plain number, so change it along with
        // the cards.
        var row = new SceneObject("Cards", RectTransform.At(Anchor.Bottom, 0, Foot, Places * (CardWide + Gap) - Gap, CardHigh))
        {
            new Row { Spacing = Gap },
        };
        var bar = Widgets.Bar(RectTransform.Fill(172, 24, 26, 22), 0, season.Riches);
        Slider = bar.Require<SliderBar>();
        Parent = row.Transform;
        Object = new("Hand", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Hud }, Later(season, battle, number, army), row,
            new SceneObject("Riches", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, RichesAt, 996, 84))
            {
                Looks.Card(42, 8), bar, new SceneObject("Count", RectTransform.At(Anchor.Left, 74, 4, 90, 70)) { Count, Beat }, Bucket(season),
            },
        };
    }

    /// <summary>
    /// Only this goes into the scene. The count, beat, slider and parent are parts inside it, shown
    /// so that the engine can drive them.
    /// </summary>
    public SceneObject Object { get; }
    public Label Count { get; }
    public ClipPlayer Beat { get; }
    public SliderBar Slider { get; }
    public Transform Parent { get; }

    /// <summary>
    /// Card builds fresh labels, model view and button at each call, so no two cards share them.
    /// </summary>
    public Template<SquadDropUnitCard> Template { get; }

    /// <summary>
    /// Measured from the middle of the row: card 0 lies at -404, card 2 at 0, card 4 at 404, in
    /// steps of 202.
    /// </summary>
    private static float PlaceOf(int card) => (card - (Places - 1) / 2f) * (CardWide + Gap);

    /// <summary>Where the next cards will be: who comes, and in which battle.</summary>
    private static IEnumerable<SceneObject> Later(Season season, Battle battle, int number, Army army)
    {
        // Looks ahead from the next battle, wrapping round at the season's end, for the first that
        // has more cards than this place's index. The wait is not set back between places, since a
        // battle with enough cards for a later place has enough for an earlier one. If the
        // season's battles had 2, 3 and 5 cards, then at level 1 place 2 would read "Battle 2",
        // and places 3 and 4 "Battle 3".
        var battles = Battle.Of(season);
        int wait = 1;
        // Starts behind the cards in play, so a battle with all five yields nothing. Otherwise the
        // search inside ends only if some battle of the season fills the place, so one of them
        // must have five cards.
        for (int card = battle.Cards.Length; card < Places; card++)
        {
            while (battles[(number + wait) % battles.Length].Cards.Length <= card) wait++;
            // Scale and angles are those of Card, so a fighter looks the same locked and free. Who
            // is shown comes from the place itself, read as a Troop, and not from the battle
            // found: the order of Troop must agree with the order of the cards.
            var view = new ModelView { Scale = ModelScale, Angles = new(-10, 200, 0) };
            yield return new("Later", RectTransform.At(Anchor.Bottom, PlaceOf(card), Foot, CardWide, CardHigh))
            {
                new KeyFace { Tone = Theme.Off, Radius = 40, Shines = false },
                new SceneObject("Model", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 84, 10, 10))
                {
                    view, new Portrait { Army = army, Troop = (Troop)card, View = view, IsOwn = true },
                },
                new SceneObject("Dimmer", RectTransform.Fill(5, 17, 5, 5)) { new Image { Radius = 38, Colour = Theme.Off.Bottom.Fade(.6f) } },
                Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 6, 76, 76), "Lock"),
                new SceneObject("When", RectTransform.At(Anchor.Bottom, 0, 22, CardWide, 44))
                {
                    new Label($"Battle {PrototypeMainBehaviour.Instance.Level + wait}", Theme.Floating(34, Theme.Way)),
                },
            };
        }
    }

    private static SceneObject Card()
    {
        var cost = new Label("", Theme.OnColour(44, Theme.Go));
        var model = new ModelView { Scale = ModelScale, Angles = new(-10, 200, 0) };
        var name = new Label("", Theme.Floating(34, Theme.Way));
        Image dimmer = new() { Radius = 38, Colour = Theme.Way.Line.Fade(.2f) },
            priceDimmer = new() { Radius = 32, Colour = Theme.Way.Line.Fade(.3f) };
        var place = new SceneObject("Model", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 84, 10, 10)) { model };
        // The card gets the stage inside the model view as the parent for its fighter, and two
        // dimmers, one for the face and one for the price. It must exist before the button, which
        // calls its CardPressed.
        var card = new SquadDropUnitCard
        {
            _unitCostText = cost, _unitModelParent = model.Stage.Transform, _dimmer = dimmer, _resourceIconDimmer = priceDimmer,
        };
        var prey = new Label("", Theme.OnColour(36, Theme.Stop));
        var source = new SoundSource();
        var button = new Button(card.CardPressed);
        return new("Card", RectTransform.At(Anchor.Centre, 0, 0, CardWide, CardHigh))
        {
            card, button, new Dozing { Card = card, Button = button }, new KeyFace { Tone = Theme.Way, Radius = 40, Shines = false }, source,
            new KeySound { Source = source },
            new SceneObject("Face", RectTransform.Fill())
            {
                place, new SceneObject("Dimmer", RectTransform.Fill(5, 17, 5, 5)) { dimmer },
                new SceneObject("Name", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 88, CardWide, 44))
                {
                    name,
                },
                new SceneObject("Price", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 36, 112, 64))
                {
                    Looks.Tag(Theme.Go, 32), new SceneObject("Cost", RectTransform.Fill(6, 6, 6, 4)) { cost },
                    new SceneObject("Price Dimmer", RectTransform.Fill(4, 4, 4, 4)) { priceDimmer },
                },
                new SceneObject("Beats", RectTransform.At(Anchor.Top, Anchor.Centre, 0, TabHigh / 2 - 6, TabWide, TabHigh))
                {
                    Looks.Tag(Theme.Stop, 24),
                    new SceneObject("Word", RectTransform.At(Anchor.Top, 0, -6, TabWide, 34)) { new Label("beats", Theme.OnColour(28, Theme.Stop)) },
                    new SceneObject("Prey", RectTransform.At(Anchor.Bottom, 0, 8, TabWide, 42)) { prey },
                    new PreyBadge { Card = card, Prey = prey, Name = name },
                },
            },
        };
    }

    /// <summary>The number of the battle, and before the player's walls its advice at first, and praise later.</summary>
    public static SceneObject Headline(Battle battle, Praise praise)
    {
        // Empty until the line first asks for its words, so the six seconds count from the first
        // showing and not from the building. That first time the difference is 0 and the advice
        // appears; from 6 on, the praise is asked anew each time.
        float? begun = null;
        var advice = HintLine.While(() => Clock.Time - (begun ??= Clock.Time) < AdviceSeconds ? battle.Advice : praise.Words);
        // The hint must hold a child named "Line", or this throws.
        var line = (RectTransform)advice.Find("Line")!.Transform;
        line.AnchoredPosition = new(0, RichesAt + AboveRiches);
        return new("Headline", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Labels, CatchesTouches = false },
            new SceneObject("Level", RectTransform.At(Anchor.TopLeft, 168, -50, 300, 84))
            {
                new Label($"Battle {PrototypeMainBehaviour.Instance.Level}", Theme.Floating(58, Theme.Way)),
            },
            advice,
        };
    }

    /// <summary>Taps the second card, over its fighter, until somebody has been sent.</summary>
    public static SceneObject FirstStep(SquadDropEngine engine) => new("First Step", Canvas.NewRect())
    {
        new Canvas { Band = CanvasBand.Hud, SortOrder = 1, CatchesTouches = false },
        new SceneObject("Hand", RectTransform.At(Anchor.Bottom, Anchor.Centre, PlaceOf(1) + 30, Foot + 182, 150, 150))
        {
            // A base is a unit of the player's team too, so it is left out; counted in, it could
            // end the hint before anybody was sent. The hand points at PlaceOf(1), so the battle
            // needs at least two cards.
            new Image { Sprite = "Hand", Shadow = .35f }, new TappingFinger(),
            new UntilDone { IsDone = () => engine.Units.Any(static unit => unit.PlayerTeam && !unit.Base) },
        },
    };

    private static SceneObject Bucket(Season season)
    {
        var view = new ModelView { Scale = 56, Angles = new(-24, 30, 0) };
        var bucket = new SceneObject("Bucket", RectTransform.At(Anchor.Left, Anchor.Centre, 30, -36, 10, 10)) { view };
        // The bucket wears the player's colour, while its filling takes the season's soil, so one
        // model serves every season.
        view.Show(new("Model")
        {
            Sandpit.Bucket.Drawn(Team.Own), new SceneObject("Filling", new Vector3(0, 1.2f, 0), scale: 1.46f) { Diner.Puff.Drawn(season.Soil) },
        });
        return bucket;
    }
}

/// <summary>A card that nobody can pay neither gives way under the finger nor clicks.</summary>
internal sealed class Dozing : Component
{
    public required SquadDropUnitCard Card { get; init; }
    public required Button Button { get; init; }

    /// <summary>
    /// Copied over at every late update, because a card can wake and doze again as the riches
    /// change. Anything else that sets Interactable on this button is overwritten here.
    /// </summary>
    protected override void OnLateUpdate() => Button.Interactable = Card.Active;
}
