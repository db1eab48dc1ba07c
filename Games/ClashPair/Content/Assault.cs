namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Whoever is driven off the board leaps at the castle. A few of them stay sitting on its wall.</summary>
internal sealed class Assault : Component
{
    private const float Size = 1, LeapSeconds = 1.1f;

    /// <summary>From close by it is a hop: higher up it would lie over the guards' faces.</summary>
    private const float Lowest = .3f, HigherPerUnit = .24f;

    /// <summary>On the edge of the wall, in the order in which they are taken; beside those who guard it.</summary>
    private static readonly Vector3[] Seats = [new(0, 0, -.5f), new(-.85f, 0, -.5f), new(.85f, 0, -.5f), new(-2.8f, 0, -.5f), new(2.8f, 0, -.5f)];

    /// <summary>They sit there before anybody has drawn a line.</summary>
    private static readonly Block.Type[] First = [Block.Type.groundB, Block.Type.groundA, Block.Type.groundC];

    private static readonly Clip Taunt = new Clip("Taunt", .7f, loops: true)
        .Move("Imp", [(0, Vector3.Zero), (.3f, new(0, .28f, 0)), (.6f, Vector3.Zero), (1, Vector3.Zero)]);

    private readonly SceneObject?[] sitting = new SceneObject?[Seats.Length];
    private int turn;

    public required GridManager Grid { get; init; }

    protected override void OnCreated()
    {
        Grid.Happened += (what, place) =>
        {
            if (what != GridManager.Happening.Killed) return;
            foreach (var cell in Grid.cells)
                if (cell.Transform.Position == place && cell.prop != null) Leap(place, cell.prop.type);
        };
        Grid.BoardLoaded += _ =>
        {
            Clear();
            foreach (var kind in First)
            {
                Sit(turn, Create(kind, Seats[turn]));
                turn++;
            }
        };
    }

    public void Clear()
    {
        foreach (var child in Object.Children.ToArray()) child.Destroy();
        Array.Clear(sitting);
        turn = 0;
    }

    private void Leap(Vector3 from, Block.Type kind)
    {
        int seat = turn++ % Seats.Length;
        var imp = Create(kind, from - Transform.Position);
        float peak = Lowest + HigherPerUnit * Vector3.Distance(imp.Transform.LocalPosition, Seats[seat]);
        imp.Transform.TweenLocalJump(Seats[seat], peak, LeapSeconds).OnComplete(() => Sit(seat, imp));
    }

    private void Sit(int seat, SceneObject imp)
    {
        if (sitting[seat] != null) sitting[seat]!.Destroy();
        sitting[seat] = imp;
    }

    private SceneObject Create(Block.Type kind, Vector3 place)
    {
        var body = kind switch { Block.Type.groundA => Imps.Sprout, Block.Type.groundB => Imps.Mouse, _ => Imps.Drop };
        var imp = new SceneObject("Leaper", place, scale: Size)
        {
            new SceneObject("Imp") { body.Drawn(), Imps.Cross.Airy() }, new ClipPlayer(Taunt) { PlaysAtOnce = true },
        };
        Object.Add(imp);
        return imp;
    }
}
