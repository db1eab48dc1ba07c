namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// The rank and file of both castles: two lines that hit each other across the whole field, one against one, seen from the side. Each blow sends
/// somebody flying back to his own people. It decides nothing: whoever is sent into the battle fights among them, and they make room for him.
/// </summary>
internal sealed class Skirmish : Component
{
    private const int Duels = 6;

    /// <summary>How far a duel is from the next, the two from each other, and every other one from the line.</summary>
    private const float Spacing = 1.32f, Reach = .74f, Zigzag = .5f;

    /// <summary>The seconds of a blow: until it lands, in the air, on the way back, and until the other one strikes.</summary>
    private const float Lands = TroopClips.SwingLands, Flight = .85f, Back = .6f, Turn = 2.1f;

    /// <summary>How far they fly at least, and how much farther: nobody leaves the picture.</summary>
    private const float Near = 1.1f, Farther = .7f;

    /// <summary>So that no two duels strike at once.</summary>
    private const float Golden = .618f;

    /// <summary>Degrees by which both turn to us from the line between them.</summary>
    private const float ToUs = 20;

    /// <summary>Fighters need so much room.</summary>
    private const float Room = 1;

    /// <summary>So many of them take the place of a duel, but some always go on.</summary>
    private const int Crowd = 5, MostGone = 3;

    /// <summary>Where those who have won cheer: behind the captain, side by side, every other one in a second row.</summary>
    private const float BehindCaptain = 1.5f, SideBySide = .8f, SecondRow = .9f;

    private static readonly Vector3 Middle = new(-.35f, 0, .2f);

    private readonly Recruit[] own = new Recruit[Duels], foes = new Recruit[Duels];
    private readonly int[] blows = new int[Duels];

    public required SquadDropEngine Engine { get; init; }
    public required Captain Captain { get; init; }
    public required BattleFeel Battle { get; init; }

    /// <summary>Which way the picture looks, in degrees: the line lies across it.</summary>
    public required float Heading { get; init; }

    private Vector3 Right => Vector3.Transform(Vector3.UnitX, Angles3.ToRotation(0, Heading, 0));

    private Vector3 Away => Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(0, Heading, 0));

    protected override void OnCreated()
    {
        for (int i = 0; i < Duels; i++)
        {
            (own[i], foes[i]) = (new(isOwn: true, i * 3), new(isOwn: false, i * 3 + 1));
            Object.Add(own[i].Object);
            Object.Add(foes[i].Object);
        }
    }

    protected override void OnUpdate()
    {
        if (!Engine.GameActive)
        {
            End();
            Enabled = false;
            return;
        }

        int fighters = 0;
        foreach (var unit in Engine.Units) fighters += unit.IsRooted ? 0 : 1;
        for (int i = 0; i < Duels; i++)
        {
            bool isNeeded = i >= Math.Min(fighters / Crowd - 1, MostGone);
            own[i].Leave(isNeeded);
            foes[i].Leave(isNeeded);
            Fight(i, isNeeded);
        }
    }

    /// <summary>They strike in turn. Whoever is struck flies, and runs back to his place.</summary>
    private void Fight(int number, bool isSeen)
    {
        float time = Clock.Time + number * Golden * Turn;
        int blow = (int)(time / Turn);
        float since = time - blow * Turn;
        var (striker, struck) = (blow + number) % 2 == 0 ? (own[number], foes[number]) : (foes[number], own[number]);
        var middle = Middle + Away * ((number - (Duels - 1) / 2f) * Spacing) + Right * (number % 2 == 0 ? -Zigzag : Zigzag);
        striker.StepAside(MakeRoom(middle + Side(striker) * Reach));
        struck.StepAside(MakeRoom(middle + Side(struck) * Reach));
        if (blow != blows[number])
        {
            blows[number] = blow;
            striker.Swing();
        }

        striker.Stand(middle + Side(striker) * Reach, HeadingOf(striker), runs: false);
        float flown = (since - Lands) / Flight, run = (since - Lands - Flight) / Back, far = Near + Farther * (blow * Golden % 1);
        bool runs = run is > 0 and < 1;
        if (flown is > 0 and < 1) struck.Fly(middle + Side(struck) * (Reach + far * flown), Heading + 180, flown);
        else struck.Stand(middle + Side(struck) * (Reach + (runs ? far * (1 - run) : 0)), HeadingOf(struck), runs);
        if (isSeen && since >= Lands && since - Clock.Delta < Lands) Battle.Clash((striker.Place + struck.Place) / 2);
        if (isSeen && since >= Lands + Flight && since - Clock.Delta < Lands + Flight) Battle.Puff(struck.Place, 4, 1);
    }

    private Vector3 Side(Recruit recruit) => recruit.IsOwn ? -Right : Right;

    private float HeadingOf(Recruit recruit) => Heading + (recruit.IsOwn ? 90 + ToUs : -90 - ToUs);

    /// <summary>How far somebody at this place has to step aside for those who fight there.</summary>
    private Vector3 MakeRoom(Vector3 place)
    {
        var way = Vector3.Zero;
        foreach (var unit in Engine.Units)
        {
            var off = (place - unit.Transform.Position) with { Y = 0 };
            float far = off.Length();
            if (far < Room && far > 0) way += off * ((Room - far) / far);
        }

        return way;
    }

    /// <summary>The losers are gone; the others gather behind the captain, glad or to mock him.</summary>
    private void End()
    {
        bool isWon = Engine.EnemyBase == null || Engine.EnemyBase.Dead;
        for (int i = 0; i < Duels; i++)
        {
            (isWon ? foes : own)[i].Leave(isNeeded: false);
            var place = Captain.Goal(isWon) + Away * (BehindCaptain + i % 2 * SecondRow) + Right * ((i - (Duels - 1) / 2f) * SideBySide);
            (isWon ? own : foes)[i].Celebrate(place, Heading + 180);
            if (!isWon && MathF.Abs(i - (Duels - 1) / 2f) is > 1 and < 2) Captain.Company.Add(foes[i].Object);
        }
    }
}
