namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.MunchSwell.Level;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;

/// <summary>How one plays the creature: always towards what is large and near enough, and then hold the key that feeds the boss.</summary>
public sealed class Glutton(Player player)
{
    private const float Patience = 200, Loitering = .45f, Insistence = 2.2f;
    private const string Refusal = "No, thanks";

    private readonly HashSet<MunchSwellEdibleBlock> outOfReach = [];
    private List<MunchSwellEdibleBlock> food = [];

    /// <summary>All sizes together.</summary>
    public float Eaten { get; private set; }

    /// <summary>Wanders about half of the time and eats what happens to lie there.</summary>
    public bool IsListless
    {
        get;
        init => (field, Pauses) = (value, value ? 1 : 0);
    }

    /// <summary>For each second of play so many in which he looks on.</summary>
    public float Pauses { get; init; }

    /// <summary>By his own size: the more, the farther he goes for what is large.</summary>
    public float Ambition { get; init; } = .7f;

    public static bool IsReady => Sight.Find("Tap to start") is not null;

    public static bool HasFinished => Scenes.Find<MunchSwellLevelCompleteUiRoot>() != null;

    public static bool IsBeforeBoss => Scenes.Find<MunchSwellBossUiRoot>() != null;

    private static bool CanRefuse => Sight.FindButton(Refusal) is not null;

    private static bool IsAsked => Sight.Find("Time's up!") is not null || Sight.Find("It suits you!") is not null;

    public static Transform Body => Scenes.Find<MunchSwellPlayerVisual>()!.Transform;

    public async Task Start()
    {
        await player.Until(static () => IsReady, "a level to begin");
        await player.Rest(.6);
        await player.Press("Start");
        await player.Miss("Tap to start");
        food = Scenes.FindAll<MunchSwellEdibleBlock>();
        outOfReach.Clear();
        Eaten = 0;
    }

    /// <summary>Until somebody asks something, the boss is there, or what was wanted has happened.</summary>
    public async Task Eat(Func<bool>? until = null)
    {
        float next = 0;
        MunchSwellEdibleBlock? goal = null;
        try
        {
            await player.Until(() =>
            {
                if (until?.Invoke() == true || IsAsked || IsBeforeBoss || HasFinished || Sight.Find("Loading") is not null) return true;
                if (Clock.Time % (1 + Pauses) < Pauses) Player.Steer(default);
                else if (IsListless) Player.Steer(new Vector3(MathF.Sin(Clock.Time * Loitering), 0, MathF.Cos(Clock.Time * Loitering * 1.3f)));
                else
                {
                    if (Clock.Time > next && goal != null) outOfReach.Add(goal);
                    if (Clock.Time > next || goal == null || goal.DestroyedByPlayer)
                        (goal, next) = (Choose(), Clock.Time + Insistence * (1 + Pauses));
                    Player.Steer(goal == null ? default : (goal.Transform.Position - Body.Position) with { Y = 0 });
                }

                return false;
            }, "the meal to end", Patience);
        }
        finally { Player.Steer(default); }
    }

    /// <summary>Refuses all offers on the way to the boss, or to the prize where there is none.</summary>
    public async Task GoOn()
    {
        while (!IsBeforeBoss && !HasFinished)
        {
            await player.Until(static () => IsBeforeBoss || HasFinished || CanRefuse, "the boss or the prize");
            if (CanRefuse) await player.Press(Refusal);
            await player.Rest(.5);
        }
    }

    /// <summary>Feeds the boss until nothing is left, or he has had enough.</summary>
    /// <param name="picture">Of the fight.</param>
    public async Task Feed(string? picture = null)
    {
        await player.Until(static () => IsBeforeBoss && Sight.Find("Loading") is null, "the boss");
        await player.Rest(.8);
        Input.Hands.Hold(Key.Enter);
        await player.Rest(1);
        if (picture is not null) await player.Picture(picture);
        await player.Until(static () => Sight.Find("Hold to feed!") is null, "the food to be gone");
        Input.Hands.Lift(Key.Enter);
    }

    private MunchSwellEdibleBlock? Choose()
    {
        var here = Body.Position;
        float size = Body.LocalScale.X;
        food.RemoveAll(block =>
        {
            if (block == null) return true;
            if (block.DestroyedByPlayer) Eaten += block.Size;
            return block.DestroyedByPlayer;
        });
        if (!food.Exists(block => block.IsEdible && !outOfReach.Contains(block))) outOfReach.Clear();
        return food.Where(block => block.IsEdible && !outOfReach.Contains(block)).MaxBy(block =>
        {
            var way = (block.Transform.Position - here) with { Y = 0 };
            return block.Size / (way.Length() + size * Ambition);
        });
    }
}
