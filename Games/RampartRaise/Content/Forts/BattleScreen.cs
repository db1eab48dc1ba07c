/*
 * Leads the player through a battle with one hint line, arrows and a red pulsing edge. Build makes
 * one BattleNews and hands it to the screen, which asks it for danger, directions and urgent
 * words. OnStarted finds the player and his home and puts the arrows into the scene; from then on
 * OnUpdate moves a step counter through the lessons of the first battle. Hint is asked for the
 * text to show and lets news go before lessons. Once the engine has ended, Conclude writes the
 * closing messages and the screen switches itself off.
 */
namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The first steps in words and with an arrow, a red edge around the picture where arrows can strike, and a word at the end.</summary>
public sealed class BattleScreen : Component
{
    /// <summary>
    /// Four bricks are enough for the hint that sends him home, while BattleNews waits for eight
    /// before it points to a site. Built is the step reached with the first block of his own, where
    /// Tactics begins.
    /// </summary>
    private const int Armful = 4, Built = 2;
    private const float FadePerSecond = 4, ArrowHeight = 1.7f, LastHintSeconds = 6, Yard = 4, BeyondHead = 2.1f;

    /// <summary>
    /// Constants, because both are compared with the current hint to end it early.
    /// </summary>
    private const string Outpost = "Build at the white flag, too!", Reach = "Your ring must reach the pirate!";

    /// <summary>How to win, one thing after the other, once he can build.</summary>
    private static readonly string[] Tactics =
        ["Shoot the pirate to win!", Reach, "Bricks lure him to your archers!", Outpost, ""];

    /// <summary>
    /// Two steps and five tactics make 7; the empty last tactic clears the line on the way there.
    /// </summary>
    private static readonly int LessonOver = Built + Tactics.Length;

    /// <summary>Yellow leads to bricks, this to where they are built in.</summary>
    private static readonly Rgba HomeColour = Palette.Blue;

    /// <summary>
    /// The same red with no alpha, so that the edge fades out without changing its hue.
    /// </summary>
    private static readonly Rgba Clear = new(240, 60, 80, 0), Red = new(240, 60, 80, 120);

    private RampartRaiseCharacter? _player;
    private SceneObject? _way;
    private RampartRaiseFort? _home;
    /// <summary>
    /// Steps: 0 gathers, 1 carries home, 2 to 6 wait for the next tactic, LessonOver stands still.
    /// The blocks are those his fort began with, so only further ones count as built.
    /// </summary>
    private int _step, _blocks;
    private string _hint = "Grab bricks!";
    private float _saidAt;

    public required RampartRaiseEngine Engine { get; init; }
    public required CanvasGroup Danger { get; init; }
    public required BattleNews News { get; init; }

    public static SceneObject Build(RampartRaiseEngine engine, Battlefield field, Opposition rivals)
    {
        var danger = new CanvasGroup { Alpha = 0, BlocksTouches = false };
        var news = new BattleNews { Engine = engine, Field = field, Rivals = rivals };
        var screen = new BattleScreen { Engine = engine, Danger = danger, News = news };
        return new("Battle Screen", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Labels, CatchesTouches = false }, news, screen,
            new SceneObject("Danger", RectTransform.Fill())
            {
                danger, new SceneObject("Above", RectTransform.Across(1, 0, 200)) { new Image { Top = Red, Bottom = Clear } },
                new SceneObject("Below", RectTransform.Across(0, 0, 200)) { new Image { Top = Clear, Bottom = Red } },
            },
            new SceneObject("Level", RectTransform.At(Anchor.Top, 0, -50, 460, 84))
            {
                new Label($"Battle {PrototypeMainBehaviour.Instance.Level}", Theme.Floating(62, Theme.Way)),
            },
            HintLine.While(screen.Hint),
        };
    }

    protected override void OnStarted()
    {
        _player = Engine.RampartRaiseCharacters.Find(static character => !character.IsNPC);
        _home = Engine.LevelForts.Find(static fort => fort.Id == Sides.Player);
        if (_player != null)
        {
            // The last two share a colour but don't show together: BattleNews gives no way to the
            // named site while it gives a Site.
            Lead("To The Bricks", _player, () => News.Bricks, Palette.Yellow);
            Lead("To The Site", _player, () => News.Site, HomeColour);
            Lead("To The Free Site", _player, () => News.WayToNamed, HomeColour);
        }

        if (_home == null) return;
        _blocks = _home._prebuildCount;
        if (PrototypeMainBehaviour.Instance.Level > 1) (_step, _hint, _saidAt) = (LessonOver, News.Rivals.News, Clock.Time);   // he knows the rest
        _way = new("Way", _home.Transform.Position + new Vector3(0, ArrowHeight, 0), active: false)
        {
            new SceneObject("Bob")
            {
                new Bobbing { Height = .35f }, new SceneObject("Arrow", Vector3.Zero, new(90, 0, 0), 1.3f) { GuidingArrow.Drawn(HomeColour) },
            },
        };
        Object.Scene!.Add(_way);
    }

    /// <summary>
    /// The event is static and would keep a destroyed screen; removing a handler that was never
    /// added does no harm.
    /// </summary>
    protected override void OnDestroyed() => GenericCoinUI.OnCoinCountChanged -= TellCoins;

    protected override void OnUpdate()
    {
        if (_player == null) return;
        // A named free site takes the arrow from home, even after the lessons, until BattleNews
        // drops it.
        var shown = News.Named == null ? _home : News.Named;
        if (_way != null && shown != null)
        {
            _way.Transform.Position = shown.Transform.Position + new Vector3(0, ArrowHeight, 0);
            _way.SetActive((_step == 1 || News.Named != null)
                && Vector3.Distance(_player.Transform.Position, shown.Transform.Position) > Yard);      // or it points at his face
        }

        if (Engine.HasEnded) Conclude();
        // The pulse runs between .3 and 1, and a full fade takes a quarter of a second.
        float wanted = News.IsInDanger ? .65f + .35f * MathF.Sin(Clock.Time * 9) : 0;
        Danger.Alpha += Math.Clamp(wanted - Danger.Alpha, -FadePerSecond * Clock.Delta, FadePerSecond * Clock.Delta);
        if (_step == LessonOver || _home == null) return;
        if (_step < Built && _home.Blocks.Count > _blocks)
        {
            // He may build before he has carried four bricks; from 0 or 1 alike, Say then arrives
            // at exactly 2.
            _step = 1;
            Say("Build up, shoot far!");
        }
        else if (_step == 0 && _player._liftables.Count >= Armful) Say("Bring them home!");
        else if (_step >= Built && Clock.Time > _saidAt + LastHintSeconds) Say(Tactics[_step - Built]);
        // With no free site left, the advice about the white flag gives way at once to the empty
        // tactic, without waiting six seconds.
        if (_hint == Outpost && !Engine.LevelForts.Exists(static fort => fort.Id == Sides.Nobody)) Say(Tactics[_step - Built]);
    }

    private void Lead(string name, RampartRaiseCharacter player, Func<Vector3?> way, Rgba colour) => Object.Scene!.Add(new(name)
    {
        new WayOut
        {
            Walker = player.Transform, Place = () => Engine.HasEnded ? null : way(), Colour = colour, Away = BeyondHead, HasRim = true,
        },
    });

    private string Hint() => News.Words is { Length: > 0 } news ? news
        : Engine.HasEnded || (_step == LessonOver && Clock.Time > _saidAt + LastHintSeconds) || (_hint == Reach && News.HasCaught) ? "" : _hint;

    private void Conclude()
    {
        // Stops further updates, or each would subscribe TellCoins once more.
        Enabled = false;
        Danger.Alpha = 0;
        GenericCoinUI.OnCoinCountChanged += TellCoins;
        TellCoins(GenericCoinUI.Exists(out var purse) ? purse.CoinCount : 0);
        if (Engine._gameLostScreen != null) Engine._gameLostScreen.Require<EndScreen>()._messageText.Text = Advice();
    }

    /// <summary>The last ones are still on their way when the battle ends.</summary>
    private void TellCoins(int coins)
    {
        if (Engine._gameWonScreen != null) Engine._gameWonScreen.Require<EndScreen>()._messageText.Text = $"{News.Cause}{coins} coins";
    }

    /// <summary>
    /// The first that applies wins: no block left standing, then shot at home or with home in
    /// reach, then caught elsewhere.
    /// </summary>
    private string Advice() => !Engine.LevelForts.Exists(static fort => fort.Id == Sides.Player && fort.Blocks.Count > 0)
        ? "Keep a fort standing!" : IsAtHome() || News.IsHomeInReach ? "Build higher than they do!" : "Keep out of their rings!";

    private bool IsAtHome() => _home != null && _player != null && _home.Id == _player.Id
        && Vector3.Distance(_home.Transform.Position, _player.Transform.Position) < Yard;

    /// <summary>
    /// Each call is one step on. Callers pick Tactics[_step - Built] before the step rises, so step
    /// 2 says the first tactic and leaves 3.
    /// </summary>
    private void Say(string text)
    {
        _step++;
        _saidAt = Clock.Time;
        _hint = text;
    }
}
