/*
 * Puts together the objects of one battle and hands them out one after another. Build is an
 * iterator, so nothing runs until the caller asks for the first object, and each later step waits
 * for the next request. The end screens and the card row are made first because the engine takes
 * their parts; the marshal, the praise, the captain and the lesson then share that one engine.
 * Objects are wired by reference here, so whatever a line uses must have been built above it.
 */
namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>One battle, from the land to the last card.</summary>
internal static class BattleScene
{
    private const float BetweenCards = 1.9f;

    /// <summary>So much higher lie the keys at the end: whoever still sends people must not leave by that.</summary>
    private const float AboveCards = 150;

    private const float Pitch = 32, Heading = -14, Distance = 25.5f, FieldOfView = 30, ShadowReach = 11.5f;
    private const float WitnessDistance = 15.8f;

    /// <summary>Small, or the bars of a crowd would hide it.</summary>
    private const float BarSize = .7f;

    /// <summary>In degrees: so steeply one looks at the captain across his own castle.</summary>
    private const float OverCastles = 20;

    /// <summary>Below who is beaten there is nothing but bare ground: he kneels so much lower, as a share of the view.</summary>
    private const float Lower = .12f;

    /// <summary>
    /// On the ground, a little nearer to the player than the middle of the lane: the gates lie at
    /// -5.5 and 6, so their middle is .25, and this is 1.15 short of it.
    /// </summary>
    private static readonly Vector3 Aim = new(-.3f, 0, -.9f);

    /// <param name="number">The first battle is 0.</param>
    public static IEnumerable<SceneObject> Build(Season season, int number)
    {
        int level = PrototypeMainBehaviour.Instance.Level;
        // The number indexes the season's battles directly and must lie within them; it does not
        // wrap round as the search in CardRow.Later does. All that follows uses the battle as At
        // returns it for this level.
        var battle = Battle.Of(season)[number].At(level);
        var army = Army.Of(season);
        SceneObject won = EndScreens.Won(EndKeys.WonLevel), lost = EndScreens.Lost(EndKeys.LostLevel, "Overrun!");
        foreach (var screen in (EndScreen[])[won.Require<EndScreen>(), lost.Require<EndScreen>()])
        {
            screen.Calm = BetweenCards;
            // Raised by the same 150 as the keys' own rectangle below; change both together, or
            // the screen's figure and the place of its keys part ways.
            screen.KeysHigh += AboveCards;
            ((RectTransform)screen._keys.Transform).AnchoredPosition += new Vector2(0, AboveCards);
        }

        won.Require<EndScreen>()._messageText.Text = season.IsWinter ? "The river is yours!" : "The sandpit is yours!";
        lost.Require<EndScreen>()._messageText.Text = battle.Advice;

        // Has to come before the engine, whose initialiser takes the card template, the parent,
        // the count, the slider and the beat from it.
        var hand = new CardRow(season, battle, number);
        var engine = new SquadDropEngine
        {
            _resourceCount = battle.Purse, _resourceGenerationInterval = battle.Income, _playerColor = Team.Own, _enemyColor = Team.Foe,
            _deadPlayerColor = Team.Fallen, _deadEnemyColor = Team.Fallen,
            _unitTemplates = [army[battle.Stream], .. Enum.GetValues<Troop>().Where(troop => troop != battle.Stream).Select(troop => army[troop])],
            _cardUnits = [.. battle.Cards.Select(troop => army[troop])], _enemySpawnInterval = battle.Interval, _shadowDistance = ShadowReach,
            _levelWonPopup = won, _levelLostPopup = lost, _cardTemplate = hand.Template, _cardParent = hand.Parent,
            _resourceCountText = hand.Count, _resourceSlider = hand.Slider, _resourceBarAnimation = hand.Beat,
        };

        // The way from the point looked at back to the camera: straight behind, turned by the same
        // pitch and heading that the cameras get. Both cameras share it, so the witness sees from
        // the same side, only from 15.8 away instead of 25.5.
        var back = Vector3.Transform(-Vector3.UnitZ, Angles3.ToRotation(Pitch, Heading, 0));
        VirtualCamera all = new() { FieldOfView = FieldOfView }, witness = new() { FieldOfView = FieldOfView, Priority = -1, BlendSeconds = .8f };
        var nearBy = new Vector3(0, .6f, 0) + back * WitnessDistance;
        var feel = new BattleFeel { Engine = engine, Season = season, Witness = witness, WitnessOffset = nearBy };
        var overview = new SceneObject("All", Aim + back * Distance, new(Pitch, Heading, 0)) { all };
        yield return SceneCamera.Build(overview,
            new("Witness", angles: new(Pitch, Heading, 0)) { witness });
        foreach (var thing in Land.Build(season, battle.Hour, number)) yield return thing;
        yield return new SceneObject("Feel") { feel };
        SceneObject own = Stronghold.Build(season, true, battle.OwnHealth), enemy = Stronghold.Build(season, false, battle.EnemyHealth);
        var gate = enemy.Require<Crumbling>();
        var marshal = new Marshal { Engine = engine, Battle = battle, Army = army, Castle = gate };
        var praise = new Praise { Engine = engine, Marshal = marshal, Battle = feel, Castle = own.Require<Crumbling>() };
        yield return own;
        yield return enemy;
        // Joins the two castles' stories: when the enemy's castle reports a breach, the marshal's
        // Hurry runs. It needs both the gate and the marshal, and the castle has already been
        // handed to the caller by now.
        gate.Breached += marshal.Hurry;

        foreach (var post in battle.Posts) yield return Posts.Build(post, season);
        var captain = Captain.Build(season, engine, feel);
        var lead = captain.Require<Captain>();
        // A function and not a finished list, because Company is still empty here. The captain
        // adds his two carriers only after a victory, so a list made now would leave them out.
        // After a defeat nobody is added, and the captain is shown alone.
        won.About(() => [captain, .. lead.Company], OverCastles);
        lost.About(() => [captain, .. lead.Company], OverCastles, below: Lower);
        yield return captain;
        lost.Add(new Lesson { Engine = engine, Battle = battle });
        yield return new SceneObject("Engine")
        {
            engine, new ElbowRoom { Engine = engine, Lane = Field.LaneAt, Ends = Field.Ends }, marshal, praise,
        };
        var bars = PrototypeScreens.HealthBars();
        bars.Require<GenericHealthBarEngine>()._healthBarTemplate = new(HealthBar);
        yield return bars;
        yield return hand.Object;
        yield return CardRow.Headline(battle, praise);
        yield return Herald.Build(marshal, battle, army);
        // The level is asked as well as the number: battles come round again while the level goes
        // on counting, and the tapping hand is meant for level 1 only.
        if (number == 0 && level == 1) yield return CardRow.FirstStep(engine);
        var coins = PrototypeScreens.Coins();
        (coins.Require<Canvas>().Band, coins.Require<Canvas>().SortOrder) = (CanvasBand.Screen, 1);     // the losers pay while the result is shown
        yield return coins;
        yield return won;
        yield return lost;
        yield return Ambience.Of(season.IsWinter ? SoundBook.Breeze : SoundBook.Meadow);
    }

    private static SceneObject HealthBar()
    {
        var bar = PrototypeScreens.HealthBar(static (health, trace, animator, place) =>
            new GenericHealthBar { _slider = health, _damageSlider = trace, _animator = animator, _place = place });
        bar.Transform.LocalScale *= BarSize;
        return bar;
    }
}
