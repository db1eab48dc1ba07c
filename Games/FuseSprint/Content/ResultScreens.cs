/*
 * Builds three screens that follow a run: level completed, the choice of what to do next, and game
 * over. Each method makes the labels, keys and groups that must be reached later, hands them to a
 * UI root through its fields, and places the same instances in the tree given to
 * ScreenParts.Screen. Key, Notice and Reward make the repeated pieces. The level-completed screen
 * alone gets an Animator here, and its clips find their targets by object name.
 */
namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Application.UI;
using Quandrel.Art;
using Quandrel.FuseSprint.Character;
using Quandrel.FuseSprint.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Rounds;

/// <summary>What follows a run. The stadium goes on to be seen behind it.</summary>
internal static class ResultScreens
{
    /// <summary>So near to the player's own runner others share his picture.</summary>
    private const float Company = 1.4f;

    /// <summary>They sit so much nearer to the key, or bare floor would lie between: a share of the view.</summary>
    private const float NearKey = .12f;

    /// <summary>Where titles begin, from above: the task is still to be seen.</summary>
    private const float BelowTask = -318;

    private static readonly Rgba Lost = new(40, 30, 120, 40), Won = new(40, 60, 200, 40);

    /// <summary>
    /// Clips address objects by name, such as Twice, Title, Rewards and Air, so a renamed object is
    /// no longer moved. HideContent shrinks rewards and keys from 1 to 0; Disappear starts them at
    /// 0, which keeps them hidden while the title shrinks, and so it belongs after HideContent.
    /// </summary>
    private static readonly StateTable Moves = new StateTable()
        .Add("Appear", new Clip("Appear", .7f))
        .AddTriggered("DoubleRewards", new Clip("Double", .5f).Scale("Twice", [(0, 0), (.6f, 1.25f), (1, 1)], Ease.OutQuad))
        .AddTriggered("HideContent", Clear("Hide", .3f, 1))
        .AddTriggered("Disappear", Clear("Leave", .25f, 0)
            .Scale("Title", [(0, 1), (1, 0)], Ease.InQuad));

    public static SceneObject LevelCompleted()
    {
        var keys = OfferKeys.Build();
        // Each reward is 330 wide and stands 185 off the middle, which leaves 370 - 330 = 40
        // between them.
        var (bills, coins) = (Reward("Bill", -185, 1), Reward("Coin", 185, 2));
        var doubled = Widgets.Seal(RectTransform.At(Anchor.Centre, 0, 100, 150, 150), "×2", Theme.Stop);
        doubled.Name = "Twice";
        // Zero scale hides the seal until the Double clip grows it from 0 over 1.25 to 1.
        doubled.Transform.LocalScale = default;
        // The root must hold these very labels and sparks, not new ones, or amounts would change
        // on objects that are not in the tree.
        var root = new LevelCompletedUIRoot
        {
            _offer = keys.Require<DoublingOffer>(), _gameCurrencyAmountLabel = bills.Amount, _softCurrencyAmountLabel = coins.Amount,
            _gameCurrencyParticles = bills.Sparks, _softCurrencyParticles = coins.Sparks, _levelCompleteClip = SoundBook.Victory,
        };
        var screen = ScreenParts.Screen("LevelCompletedUI", root,
            new SceneObject("Air", RectTransform.Fill()) { Ends.Shade(Won) },
            Widgets.Text(RectTransform.At(Anchor.Top, 0, BelowTask, 1040, 190), "Finish!", Theme.Title(150, Theme.Way) with { Arch = 7 }, "Title"),
            // Below the title: above the keys they would lie over the team's legs.
            new SceneObject("Rewards", RectTransform.At(Anchor.Top, 0, BelowTask - 192, 1000, 110)) { bills.Object, coins.Object, doubled },
            keys);
        screen.Add(new Animator(Moves));
        return screen;
    }

    public static SceneObject PostGame()
    {
        var level = new Label("", Theme.Title(150, Theme.Way));
        Label homeText = new("Leave", Theme.OnColour(64, Theme.Way)), againText = new("Run on", Theme.OnColour(78, Theme.Go));
        var homeImage = new Image { Sprite = "Door", Shadow = .3f };
        // Notices go from right to left, 108 apart and 104 wide: their x is -34, -142 and -250.
        // The third starts hidden, the first two do not.
        SceneObject chest = Notice("Chest", 0), land = Notice("Hammer", 1), levelUp = Notice("LevelStar", 2);
        levelUp.SetActive(false);
        // The picture is 130 wide from x = 20, so it ends at 150 and fits in the 190 that Key
        // keeps free when main is false.
        var home = Key("Go home", RectTransform.At(Anchor.Bottom, 0, 292, 600, 136), Theme.Way, homeText, main: false,
            new SceneObject("Picture", RectTransform.At(Anchor.Left, 20, 10, 130, 130)) { homeImage }, chest, land, levelUp);
        var again = Key("Play again", RectTransform.At(Anchor.Bottom, 0, 120, 760, 160), Theme.Go, againText, main: true);
        return ScreenParts.Screen("PostGameUI", new PostGameUIRoot
        {
            _nextLevelLabel = level, _goHomeButton = home.Require<Button>(), _playAgainButton = again.Require<Button>(),
            _goHomeCanvasGroup = home.Require<CanvasGroup>(), _playAgainCanvasGroup = again.Require<CanvasGroup>(), _chestNotification = chest,
            _unlockNotification = land, _levelUpNotification = levelUp, _homeImage = homeImage, _goHomeButtonText = homeText,
            _playAgainButtonText = againText,
        }, Ends.Shade(Won),
            new SceneObject("Next", RectTransform.At(Anchor.Top, 0, BelowTask, 1000, 200))
            {
                new Appearing(), new SceneObject("Level", RectTransform.Fill()) { level },
                Widgets.Text(RectTransform.At(Anchor.Left, 26, 0, 200, 90), "Next:", Theme.Floating(66, Theme.Way)),
            },
            home, again);
    }

    public static SceneObject GameOver()
    {
        var group = new CanvasGroup();
        var retry = Widgets.Key(RectTransform.Fill(), "Try again", Theme.Go, size: 78, main: true).Tappable();
        // Fallen is passed as a method, not as a result, so the runners are chosen when it is
        // called.
        return ScreenParts.Screen("GameOverUI", new GameOverUIRoot
        {
            _retryButton = retry.Require<Button>(), _buttonCanvasGroup = group, _failClip = SoundBook.GameOver,
        }, Ends.Shade(Lost),
            Widgets.Text(RectTransform.At(Anchor.Top, 0, BelowTask, 1000, 220), "Crash!", Theme.Title(180, Theme.Stop), "Title"),
            new SceneObject("Advice", RectTransform.At(Anchor.Bottom, 0, 48, 1000, 170)) { new Advice() },
            new SceneObject("Buttons", RectTransform.At(Anchor.Bottom, 0, 240, 820, 176)) { group, retry })
            .About(Fallen, below: NearKey);
    }

    /// <summary>The player's own runner, and those who sit next to him.</summary>
    private static IEnumerable<SceneObject> Fallen()
    {
        var fallen = Scenes.FindAll<RunnerCharacter>().FindAll(static runner => runner.HasDied);
        // Tuples compare the mark first and z second, and true ranks above false: a fallen runner
        // with OwnLook wins, and without one the foremost does. An empty list gives null, hence
        // the check below.
        var own = fallen.MaxBy(static runner => (runner.Object.Get<OwnLook>() != null, runner.Transform.Position.Z));
        if (own == null) return [];
        // The own runner is at distance 0, so he comes first and Take(3) leaves room for two
        // others. The query is lazy: positions are read as the caller goes through it.
        return fallen.Where(runner => Vector3.Distance(runner.Transform.Position, own.Transform.Position) < Company)
            .OrderBy(runner => Vector3.Distance(runner.Transform.Position, own.Transform.Position)).Take(3).Select(static runner => runner.Object);
    }

    /// <summary>
    /// PostGame fetches CanvasGroup and Button from the result with Require, so both must stay on
    /// the key's top object. The extra parts are added after the text.
    /// </summary>
    private static SceneObject Key(string name, RectTransform place, in Tone tone, Label text, bool main, params ReadOnlySpan<SceneObject> more)
    {
        var key = new SceneObject(name, place)
        {
            new CanvasGroup(), new Button { IsMain = main }, new KeyFace { Tone = tone, Sweeps = main },
            new SceneObject("Text", RectTransform.Fill(main ? 20 : 190, 26, 20, 14)) { text },
        };
        foreach (var part in more) key.Add(part);
        return key.Tappable();
    }

    /// <summary>Something waits at home. It sits on the upper edge, clear of the key's text.</summary>
    private static SceneObject Notice(string icon, int place) =>
        new(icon + " Notice", RectTransform.At(Anchor.TopRight, Anchor.Centre, -34 - place * 108, 26, 104, 104))
    {
        Looks.Badge(Theme.Stop, 92), Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 4, 74, 74), icon),
    };

    /// <summary>
    /// Returns label and sparks next to the object, so the caller need not search the tree for
    /// them. A turn of 1 or 2 becomes 4 or 8 for Appearing.
    /// </summary>
    private static (SceneObject Object, Label Amount, SparksFace Sparks) Reward(string icon, float x, int turn)
    {
        var (amount, sparks) = (new Label("0", Theme.OnColour(68, Theme.Treat)), new SparksFace());
        return (new SceneObject(icon + " Reward", RectTransform.At(Anchor.Centre, x, 0, 330, 108))
        {
            Looks.Card(48, 8), new Appearing { Turn = turn * 4 },
            new SceneObject("Icon", RectTransform.At(Anchor.Left, -14, 6, 124, 124)) { new Image { Sprite = icon, Shadow = .3f } },
            new SceneObject("Amount", RectTransform.At(Anchor.Right, -20, 4, 180, 90)) { amount },
            new SceneObject("Sparks", RectTransform.At(Anchor.Centre, 0, 0, 10, 10)) { sparks },
        }, amount, sparks);
    }

    /// <param name="from">1 = all is still there, 0 = it stays away.</param>
    private static Clip Clear(string name, float seconds, float from) => new Clip(name, seconds)
        .Scale("Rewards", [(0, from), (1, 0)], Ease.InQuad).Scale("Buttons", [(0, from), (1, 0)], Ease.InQuad)
        .Number<CanvasGroup>("Air", static (group, alpha) => group.Alpha = alpha, [(0, from), (1, 0)]);
}
