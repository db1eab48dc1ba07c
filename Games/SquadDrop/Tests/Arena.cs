/*
 * Builds a small battle from the game's own components and runs it in a world of its own. The
 * constructor wires the engine to two templates, two cards and the screens it needs, adds
 * everything to the active scene and steps once. A test then places fighters with Put, lets time
 * pass with Play and reads the engine's state. Dispose ends it and checks the log.
 */
namespace Quandrel.Tests.Games.SquadDrop;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.SquadDrop;
using Xunit;

/// <summary>Two bases on bare ground, twenty apart, and nobody who comes by himself.</summary>
public sealed class Arena : IDisposable
{
    private const float Apart = 20;

    /// <summary>
    /// The long defaults keep free enemies and income away for a million seconds; a test that wants
    /// them passes a short time. The price applies to the first card, cut to a whole number, while
    /// the second costs 5.
    /// </summary>
    public Arena(float cardsCost = 3, float interval = 1e6f, float income = 1e6f)
    {
        GameView.Resize(540, 960);
        SceneObject won = new("Won", active: false), lost = new("Lost", active: false), cards = new("Cards", Canvas.NewRect()) { new Canvas() };
        Template<SquadDropUnit> first = new(() => Unit("First", cost: (int)cardsCost)), second = new(() => Unit("Second", cost: 5));
        Engine = new()
        {
            _unitTemplates = [first, second], _cardUnits = [first, second], _enemySpawnInterval = interval, _resourceGenerationInterval = income,
            _levelWonPopup = won,
            _levelLostPopup = lost, _cardTemplate = new(Card), _cardParent = cards.Transform, _resourceCountText = Count, _resourceSlider = new(),
            _resourceBarAnimation = new(),
        };
        SceneObject[] all =
        [
            Base(true), Base(false), won, lost, cards, PrototypeScreens.Coins(), PrototypeScreens.HealthBars(), new("Engine") { Engine },
            new("Display", Canvas.NewRect()) { Engine._resourceSlider, Engine._resourceBarAnimation, Count },
        ];
        foreach (var root in all) Scenes.Active.Add(root);
        // The engine looks for its bases when it starts. Before that CreateUnit sends nobody, and
        // Put would have no new unit to take from the list.
        World.Step();
    }

    /// <summary>
    /// Initialised before the constructor's body runs, so the world is there when the scene is
    /// filled.
    /// </summary>
    public World World { get; } = new() { Random = new(3) };

    public SquadDropEngine Engine { get; }

    public Label Count { get; } = new("", Theme.Plain(20));

    public static int Coins => GenericCoinUI.Instance!.CoinCount;

    /// <summary>Puts somebody onto the field who fights from now on.</summary>
    public SquadDropUnit Put(bool isOwn, float x, float z, Action<SquadDropUnit>? change = null, params Component[] more)
    {
        // The change is made before Setup reads the unit, so altered values count from the start.
        // The side is the exception: CreateUnit sets it afterwards from isOwn.
        Engine.CreateUnit(new(() =>
        {
            var root = Unit("Unit");
            foreach (var component in more) root.Add(component);
            change?.Invoke(root.Require<SquadDropUnit>());
            return root;
        }), isOwn);
        // CreateUnit appends, so the newest is last. Its loop has already run to its first wait at
        // the spawn spot before it is moved here.
        var unit = Engine.Units[^1];
        unit.Transform.Position = new(x, 0, z);
        return unit;
    }

    /// <summary>Plays some seconds of the game.</summary>
    public void Play(double seconds) => World.Step((int)Math.Round(seconds * WorldClock.FramesPerSecond));

    public void Dispose()
    {
        // A logged error fails the test, even when its own checks have passed.
        Assert.DoesNotContain(World.Log.Entries, static entry => entry.Level == LogLevel.Error);
        World.Dispose();
    }

    private static SceneObject Unit(string name, int cost = 5) => new(name)
    {
        new SquadDropUnit { _playerTeam = true, _cost = cost }, new Body { IsKinematic = true, Locked = Axes.Turn },
        new CapsuleCollider { Radius = .3f, Height = 1.5f, Centre = new(0, .75f, 0) },
    };

    private static SceneObject Base(bool isOwn) => new(isOwn ? "Own" : "Enemy", new Vector3(0, 0, isOwn ? 0 : Apart))
    {
        new SquadDropUnit { _base = true, _playerTeam = isOwn }, new SphereCollider { Radius = .5f },
    };

    private static SceneObject Card()
    {
        Image dimmer = new(), price = new();
        var cost = new Label("", Theme.Plain(20));
        SceneObject model = new("Model", RectTransform.Fill()), card = new("Card", RectTransform.Fill())
        {
            new SceneObject("Cost", RectTransform.Fill()) { cost }, model, new SceneObject("Dimmer", RectTransform.Fill()) { dimmer },
            new SceneObject("Price", RectTransform.Fill()) { price },
        };
        // Setup and SetActive use these four without a null check, so a card needs them all.
        card.Add(new SquadDropUnitCard { _unitCostText = cost, _unitModelParent = model.Transform, _dimmer = dimmer, _resourceIconDimmer = price });
        return card;
    }
}
