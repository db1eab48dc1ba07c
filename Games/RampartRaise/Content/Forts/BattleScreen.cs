namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The first steps in words, and a red edge around the picture where arrows can strike.</summary>
public sealed class BattleScreen : Component
{
    private const int Armful = 4;
    private const float FadePerSecond = 4;

    private static readonly Rgba Clear = new(240, 60, 80, 0), Red = new(240, 60, 80, 120);

    private RampartRaiseCharacter? _player;
    private int _step;

    public required RampartRaiseEngine Engine { get; init; }
    public required Label Hint { get; init; }
    public required CanvasGroup Danger { get; init; }

    public static SceneObject Build(RampartRaiseEngine engine)
    {
        var (hint, danger) = (new Label("Grab bricks!", Theme.Floating(84, Theme.Treat)), new CanvasGroup { Alpha = 0, BlocksTouches = false });
        return new("Battle Screen", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Labels, CatchesTouches = false }, new BattleScreen { Engine = engine, Hint = hint, Danger = danger },
            new SceneObject("Danger", RectTransform.Fill())
            {
                danger, new SceneObject("Above", RectTransform.Across(1, -90, 180)) { new Image { Top = Red, Bottom = Clear } },
                new SceneObject("Below", RectTransform.Across(0, 90, 180)) { new Image { Top = Clear, Bottom = Red } },
            },
            new SceneObject("Hint", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 170, 1000, 120)) { hint },
        };
    }

    protected override void OnStarted() => _player = Engine.RampartRaiseCharacters.Find(static character => !character.IsNPC);

    protected override void OnUpdate()
    {
        if (_player == null) return;
        float wanted = IsInDanger(_player) ? .65f + .35f * MathF.Sin(Clock.Time * 9) : 0;
        Danger.Alpha += Math.Clamp(wanted - Danger.Alpha, -FadePerSecond * Clock.Delta, FadePerSecond * Clock.Delta);
        if (_step == 0 && _player._liftables.Count >= Armful) Say("Bring them home!");
        else if (_step == 1 && Engine.LevelForts.Exists(static fort => fort.Id == Sides.Player && fort.Blocks.Count > 0)) Say("Outreach your rivals!");
        else if (_step == 2 && Engine.LevelForts.Exists(static fort => fort.Id == Sides.Player && fort.Blocks.Count > 2)) Say("");
    }

    private bool IsInDanger(RampartRaiseCharacter player)
    {
        if (Engine.HasEnded) return false;
        foreach (var fort in Engine.LevelForts)
            if (fort.Id != player.Id && fort.Blocks.Count > 0 && Vector3.Distance(fort.Transform.Position, player.Transform.Position) <= fort.AttackRadius()) return true;
        return false;
    }

    private void Say(string text)
    {
        _step++;
        Hint.Text = text;
        Hint.Transform.TweenPunchScale(new(.2f), .4f, 3, .6f);
    }
}
