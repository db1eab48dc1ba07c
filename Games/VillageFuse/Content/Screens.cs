/*
 * Builds the screen over the game: the level bar, the two keys that bring boxes, lessons, speech
 * bubbles, the news card and the pointing hand. Build makes the parts first and then uses them
 * twice, as members of the object tree and as fields of VillageFuseGameUI, which works with those
 * same instances. The keys call the engine directly. Cards and shouts begin switched off, and
 * switching them on starts their clip and sound. The small components at the end look at their
 * text or size on every update, so nobody has to tell them of a change.
 */
namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Level and experience, the lessons, news, and where new boxes come from.</summary>
internal static class Screens
{
    /// <summary>
    /// Beside is used twice in Bubble, as padding of the fitted size and as inset of the text. If
    /// the two differed, lines would be measured for another width than they get.
    /// </summary>
    private const float Key = 176, TokenSize = 74, Beside = 34;

    /// <summary>
    /// Begins and ends at 1, so the level bar keeps its size however often it jumps.
    /// </summary>
    private static readonly Clip Jump = new Clip("Jump", .3f).Scale("", [(0, 1), (.3f, 1.1f), (.65f, .97f), (1, 1)]);

    /// <summary>
    /// Key times are shares of the 3.4 seconds: the card overshoots after about .24 s, rests from
    /// .41 s to 3.13 s and then shrinks away. It rests at .76, so a card laid out 270 wide is seen
    /// about 205 wide.
    /// </summary>
    private static readonly Clip News = new Clip("News", 3.4f)
        .Scale("", [(0, 0), (.07f, .86f), (.12f, .76f), (.92f, .76f), (1, 0)])
        .Turn("", [(0, new(0, 0, -12)), (.09f, new(0, 0, 2)), (.14f, default), (1, default)]);

    /// <summary>
    /// Springs up within .34 s, goes on growing a little until 1.6 s so that it never stands still,
    /// and is gone at 2 s.
    /// </summary>
    private static readonly Clip Shout = new Clip("Shout", 2)
        .Scale("", [(0, 0), (.1f, 1.2f), (.17f, 1), (.8f, 1.05f), (1, 0)]);

    public static SceneObject Build(VillageFuseEngine engine)
    {
        // The parts LevelStar and Number are looked up in this widget by name further down.
        // Without them the screen cannot be built.
        var level = Widgets.Level(RectTransform.At(Anchor.Top, -30, -64, 400, 0), "0", 0);
        var count = new Label("", Theme.OnColour(32, Theme.Way));
        level.Add(new SceneObject("Count", RectTransform.Fill(40, 4, 0, 4)) { count });
        var leap = new ClipPlayer(Jump);
        level.Add(leap);

        var add = Add(RectTransform.At(Anchor.BottomLeft, 40, 56, Key, Key), Theme.Way, "Box", "Add",
            () => engine.CreateContainer(premiumContainer: false));
        // The price on this key is only text. The engine is told nothing but that the box is a
        // premium one, so a new price has to be changed here as well.
        var premium = Add(
            RectTransform.At(Anchor.BottomRight, -40, 56, Key, Key), Theme.Go, "Gift", "<sprite name=\"PlayCoin\"> 10",
            () => engine.CreateContainer(premiumContainer: true));
        // A group for this key alone, so that it can be changed without touching the other
        // controls.
        var dear = new CanvasGroup();
        premium.Add(dear);

        // The first hand is free, and ShowingHand lays it over a target and makes it press. The
        // second is a child of the add key and stays with it. ShowingHand only switches that one
        // on and off, so it brings its own TappingFinger.
        var (hand, keyHand) = (Hand(RectTransform.At(Anchor.BottomLeft, new(.3f, .9f), 0, 0, 170, 170)),
            Hand(RectTransform.At(Anchor.Centre, new(.3f, .9f), 52, 44, 170, 170)));
        keyHand.Add(new TappingFinger());
        add.Add(keyHand);
        var controls = new CanvasGroup();
        // What flies across the screen must not catch the taps meant for the keys under it.
        var flying = new CanvasGroup { BlocksTouches = false };
        Label lesson = new("", Theme.OnColour(50, Theme.Way)), full = new("", Theme.OnColour(50, Theme.Way));
        var (scatter, star) = (RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 0, 0, 10, 10), (RectTransform)level.Find("LevelStar")!.Transform);
        // Lies over the level bar and starts switched off. Its clip and SoundAtOnce both wait for
        // the object to be switched on, so a single SetActive shows and sounds it.
        var shout = new SceneObject("Level Up", RectTransform.At(Anchor.Top, Anchor.Centre, -30, -64, 400, 90), active: false)
        {
            new ClipPlayer(Shout) { PlaysAtOnce = true }, new SoundSource { Clip = SoundBook.LevelUp }, new SoundAtOnce(),
            new SparksFace { Burst = 90, Speed = 1700 },
        };
        var news = NewsCard(out var item, out var house, out var caption);
        // ShowingHand sits on the screen itself and not on a hand: the hands are switched off most
        // of the time, and it has to go on counting in order to switch them on.
        return new SceneObject("Screen", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Hud },
            new VillageFuseGameUI
            {
                _content = flying, _baseUI = controls, _xpReceiver = star, _randomPositionRect = scatter, _xpTokenTemplate = new(Token),
                _xpSlider = level.GetInChildren<SliderBar>(true)!,
                _levelText = level.Find("Number")!.Require<Label>(), _xpCountText = count, _xpBarAnim = leap,
                _speechBubbleTemplate = new(Bubble), _tutorialText = lesson,
                _levelUpNotification = shout, _newItemDiscoveredPromt = news, _newItemDiscoveredText = caption, _itemParent = item,
                _houseParent = house,
                _premiumAddButton = premium.Require<Button>(), _premiumAddGroup = dear, _outOfSpaceMessage = full,
            },
            new SceneObject("Flying", RectTransform.Fill()) { flying, new SceneObject("Scatter", scatter) },
            new SceneObject("Controls", RectTransform.Fill()) { controls, level, add, premium },
            new SceneObject("Lesson", RectTransform.At(Anchor.Top, 0, -132, 960, 84))
            {
                new CanvasGroup { BlocksTouches = false }, new BelowWords { Words = lesson }, lesson,
            },
            new SceneObject("No Space", RectTransform.At(Anchor.Top, 0, -228, 960, 84), active: false)
            {
                new BelowWords { Words = full }, full, new WhatIsFull { Engine = engine, Words = full },
            },
            new ShowingHand { Engine = engine, Hand = hand, KeyHand = keyHand }, hand, news, shout,
        };
    }

    private static SceneObject Add(RectTransform place, in Tone tone, string icon, string text, Action add)
    {
        // Build asks the premium key for its Button, so what is made here must carry one.
        var key = Widgets.IconKey(place, icon, tone).Clicking();
        key.Name = text;
        key.Add(new VillageFuseButton { _repeatingAction = add });
        key.Add(Widgets.Text(RectTransform.At(Anchor.Bottom, 0, 4, Key, 60), text, Theme.Floating(46, tone)));
        return key;
    }

    private static SceneObject Hand(RectTransform place) => new("Showing Hand", place, active: false)
    {
        new Image { Sprite = "Hand", Shadow = .35f },
    };

    /// <summary>
    /// Makes a new token at each call, as the template needs. Its text is left blank for whoever
    /// sends it off.
    /// </summary>
    private static SceneObject Token() => new("Token", RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 0, 0, TokenSize, TokenSize))
    {
        Widgets.Icon(RectTransform.Fill(), "LevelStar"), Widgets.Text(RectTransform.Fill(0, 2, 0, 0), "", Theme.OnColour(34, Theme.Way)),
    };

    /// <summary>Hangs before whoever speaks, and hides neither faces nor houses.</summary>
    private static SceneObject Bubble()
    {
        // Wraps, because the bubble grows only to MostWidth. The label is shared by the bubble's
        // script, by Around, which measures it, and by Murmur, which listens for new words.
        var text = new Label("", Theme.Plain(42) with { Wrap = true });
        var place = new StickTo();
        return new SceneObject("Bubble", RectTransform.At(Anchor.BottomLeft, Anchor.Top, 0, 0, 300, 100))
        {
            new BubbleFace { Radius = 34, IsTailOnTop = true },
            new Around { Text = text }, new FittedSize { MostWidth = 560, Padding = new(Beside, 24) }, place,
            new WholeInView { Place = place }, new CanvasGroup { BlocksTouches = false },
            new VillageFuseSpeechBubble { _text = text, _anchor = place }, new SoundSource(), new Murmur { Text = text },
            new SceneObject("Text", RectTransform.Fill(Beside, 0, Beside, 0)) { text },
        };
    }

    /// <summary>A card with the model of what was seen for the first time.</summary>
    private static SceneObject NewsCard(out ModelView item, out ModelView house, out Label caption)
    {
        (item, house) = (new ModelView { Scale = 190, Angles = new(-24, -32, 0) }, new ModelView { Scale = 118, Angles = new(-24, -32, 0) });
        caption = new Label("", Theme.Plain(36));
        // The two models differ in scale, 190 for an item and 118 for a house, and come back empty
        // through the out parameters, for the game's UI to fill.
        return new SceneObject("News", RectTransform.At(Anchor.TopRight, Anchor.TopRight, -28, -326, 270, 310), active: false)
        {
            Looks.Card(46), new CanvasGroup { BlocksTouches = false }, new ClipPlayer(News) { PlaysAtOnce = true },
            new SoundSource { Clip = SoundBook.Reveal }, new SoundAtOnce(),
            new SceneObject("Ground", RectTransform.Fill(16, 76, 16, 16))
            {
                new Image { Radius = 34, Top = 0xC9F3E6, Bottom = 0x9FE6CF, Colour = Rgba.White }
            },
            new SceneObject("Item", RectTransform.At(Anchor.Centre, 0, 66, 10, 10)) { item },
            new SceneObject("House", RectTransform.At(Anchor.Centre, 0, 6, 10, 10)) { house },
            new SceneObject("Caption", RectTransform.At(Anchor.Bottom, 0, 16, 250, 52)) { caption },
            Widgets.Tag(RectTransform.At(Anchor.TopLeft, Anchor.Centre, 40, -6, 130, 64), "New!", Theme.Stop, 9),
        };
    }
}

/// <summary>Takes as much room as a text that lies inside of it.</summary>
internal sealed class Around : Component, ILayoutSized
{
    public required Label Text { get; init; }

    /// <summary>
    /// The label lies on a child object, so the bubble could not measure it by itself. This passes
    /// the question on, and FittedSize adds the padding.
    /// </summary>
    public Vector2 PreferredSize(float width) => Text.PreferredSize(width);
}

/// <summary>There may be no room for another box, though there is land enough.</summary>
internal sealed class WhatIsFull : Component
{
    public required VillageFuseEngine Engine { get; init; }
    public required Label Words { get; init; }

    /// <summary>
    /// Runs while the message is shown. If no free ground is found, only merging helps. If some is
    /// found and the message is there all the same, the boxes are what stands in the way.
    /// </summary>
    protected override void OnUpdate() =>
        Words.Text = Engine.GetNearestFreeGroundBlock(default) == null ? "No space! Merge something" : "Empty a box first!";
}

/// <summary>Keeps what somebody at the edge says from being cut off by it.</summary>
internal sealed class WholeInView : Component
{
    private const float Margin = 24;

    public required StickTo Place { get; init; }

    /// <summary>
    /// Asked anew on each update, since the width follows the words. The bubble hangs by its
    /// middle, so half of it counts: one 300 wide keeps its anchor 150 + 24 = 174 from the edge.
    /// </summary>
    protected override void OnUpdate() => Place.KeptFromEdge = ((RectTransform)Transform).Width / 2 + Margin;
}

/// <summary>Sounds whenever its object is switched on.</summary>
internal sealed class SoundAtOnce : Component
{
    /// <summary>
    /// Needs a SoundSource with a clip on the same object.
    /// </summary>
    protected override void OnEnabled() => Get<SoundSource>()!.Play();
}

/// <summary>A few syllables for each new line.</summary>
internal sealed class Murmur : Component
{
    private string said = "";

    public required Label Text { get; init; }

    protected override void OnUpdate()
    {
        // Compares the words themselves, so the same line set twice in a row sounds once.
        if (Text.Text == said) return;
        said = Text.Text;
        // The bubble's source has no clip of its own, so the sound is named here.
        Get<SoundSource>()!.Play(SoundBook.Villager);
    }
}
