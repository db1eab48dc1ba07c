namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// The rank and file of both castles: two lines that hit each other across the whole field, one against one, seen from the side. Each blow sends
/// somebody flying back to his own people. It decides nothing: whoever is sent into the battle takes the place of one of his own people, and his
/// foe there goes on with him.
/// </summary>
internal sealed class Skirmish : Component
{
    private const int Duels = 4;

    /// <summary>How far a duel is from the next, the two from each other, and every other one from the line.</summary>
    private const float Spacing = 2.05f, Reach = .84f, Zigzag = .34f;

    /// <summary>The seconds of a blow: until it lands, in the air, on his bottom, on the way back, and until the other one strikes.</summary>
    private const float Lands = TroopClips.SwingLands, Flight = .75f, Sits = .6f, Back = .55f, Turn = 2.2f;

    /// <summary>How far they fly at least, and how much farther: nobody leaves the picture.</summary>
    private const float Near = 1.1f, Farther = .7f;

    /// <summary>Half of somebody who lies in the air: the edge of the picture must not cut him.</summary>
    private const float Whole = .3f;

    /// <summary>So that no two duels strike at once.</summary>
    private const float Golden = .618f;

    /// <summary>Degrees by which both turn to us from the line between them.</summary>
    private const float ToUs = 20;

    /// <summary>Fighters need so much room.</summary>
    private const float Room = 1.15f;

    /// <summary>Who is sent comes so near to somebody's place, or to where he flies, and takes it. He comes back when there is more room.</summary>
    private const float Taken = 1.2f, Free = 1.6f;

    private const float Middle = 1.6f;

    /// <summary>So far away a foe can be struck, for the fun of it.</summary>
    private const float Arm = 2.4f;

    /// <summary>
    /// Where those who have won cheer, to the right of the captain and behind him: each is seen between two others. Those who mock him stand
    /// to his left, where the lane is.
    /// </summary>
    private static readonly Vector2[] WithHim = [new(-1.62f, 1), new(-.52f, 1.8f), new(.52f, 1.8f), new(1.62f, 1)],
        AgainstHim = [new(-2.2f, .5f), new(-1.25f, 1.3f), new(-.3f, 2.5f), new(.85f, 1.6f)];

    private readonly Recruit[] own = new Recruit[Duels], foes = new Recruit[Duels];
    private readonly int[] blows = new int[Duels];

    public required SquadDropEngine Engine { get; init; }
    public required Captain Captain { get; init; }
    public required BattleFeel Battle { get; init; }
    public required Ranks Ranks { get; init; }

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

        for (int i = 0; i < Duels; i++)
        {
            own[i].Fit(Ranks.Size);
            foes[i].Fit(Ranks.Size);
            own[i].Leave(!IsTaken(own[i], i));
            foes[i].Leave(!IsTaken(foes[i], i));
            Fight(i);
        }
    }

    /// <summary>They strike in turn. Whoever is struck flies, lands on his bottom, and runs back to his place.</summary>
    private void Fight(int number)
    {
        float time = Clock.Time + number * Golden * Turn;
        int blow = (int)(time / Turn);
        float since = time - blow * Turn;
        var (striker, struck) = (blow + number) % 2 == 0 ? (own[number], foes[number]) : (foes[number], own[number]);
        var middle = MiddleOf(number);
        if (blow != blows[number])
        {
            blows[number] = blow;
            striker.Swing();
        }

        float flown = (since - Lands) / Flight, run = (since - Lands - Flight - Sits) / Back, far = Near + Farther * (blow * Golden % 1);
        bool flies = flown is > 0 and < 1, sits = flown >= 1 && run <= 0, runs = run is > 0 and < 1;
        float away = flies ? flown : sits ? 1 : runs ? 1 - run : 0;
        Vector3 stands = middle + Side(striker) * Reach, falls = middle + Side(struck) * (Reach + far * away);
        var (left, _, right) = Field.SidesAt(falls.Z, Ranks.Ground);
        falls.X = Math.Clamp(falls.X, left, right - Whole);
        striker.StepAside(MakeRoom(stands));
        struck.StepAside(MakeRoom(falls));
        striker.Stand(stands, HeadingOf(striker), runs: false);
        if (flies) struck.Fly(falls, Heading + 180, flown);
        else if (sits) struck.Sit(falls);
        else struck.Stand(falls, HeadingOf(struck), runs);
        if (since >= Lands && since - Clock.Delta < Lands) Land(striker, struck);
        if (!struck.IsAway && since >= Lands + Flight && since - Clock.Delta < Lands + Flight) Battle.Puff(struck.Place, 4, 1);
    }

    /// <summary>Where his foe has made room for somebody, the blow bowls that one over.</summary>
    private void Land(Recruit striker, Recruit struck)
    {
        if (striker.IsAway) return;
        if (!struck.IsAway)
        {
            Battle.Clash((striker.Place + struck.Place) / 2);
            return;
        }

        SquadDropUnit? nearest = null;
        float best = Arm;
        foreach (var unit in Engine.Units)
        {
            if (unit.PlayerTeam == striker.IsOwn || unit.IsRooted) continue;
            float far = Vector3.Distance(unit.Shown, striker.Place);
            if (far < best) (nearest, best) = (unit, far);
        }

        if (nearest == null) return;
        Battle.Clash((striker.Place + nearest.Shown) / 2);
        nearest.Object.Require<TroopFeel>().Tumble(Side(struck));
    }

    /// <summary>On the border between both sides.</summary>
    private Vector3 MiddleOf(int duel)
    {
        float z = Middle + (duel - (Duels - 1) / 2f) * Spacing;
        return new(Field.SidesAt(z, Ranks.Ground).Border + (duel % 2 == 0 ? -Zigzag : Zigzag), 0, z);
    }

    /// <summary>By one of his own people, or by a tower or a snowman: nobody fights or flies where somebody stands.</summary>
    private bool IsTaken(Recruit recruit, int duel)
    {
        Vector3 side = Side(recruit), place = MiddleOf(duel) + side * Reach;
        float room = recruit.IsAway ? Free : Taken;
        foreach (var unit in Engine.Units)
        {
            if (unit.Base || unit.PlayerTeam != recruit.IsOwn && !unit.IsRooted) continue;
            var way = (unit.Shown - place) with { Y = 0 };
            if (Vector3.Distance(way, side * Math.Clamp(Vector3.Dot(way, side), 0, Near + Farther)) < room) return true;
        }

        return false;
    }

    private Vector3 Side(Recruit recruit) => recruit.IsOwn ? -Right : Right;

    private float HeadingOf(Recruit recruit) => Heading + (recruit.IsOwn ? 90 + ToUs : -90 - ToUs);

    /// <summary>How far somebody at this place has to step aside for those who fight there.</summary>
    private Vector3 MakeRoom(Vector3 place)
    {
        var way = Vector3.Zero;
        foreach (var unit in Engine.Units)
        {
            var off = (place - unit.Shown) with { Y = 0 };
            float far = off.Length();
            if (far < Room && far > 0) way += off * ((Room - far) / far);
        }

        return way;
    }

    /// <summary>The losers are gone; the others gather behind the captain, glad or to mock him.</summary>
    private void End()
    {
        bool isWon = Engine.EnemyBase == null || Engine.EnemyBase.Dead;
        var places = isWon ? WithHim : AgainstHim;
        foreach (var thing in Spoils.Of(!isWon, Captain.Goal(isWon), Right, Away)) Scenes.Active.Add(thing);
        for (int i = 0; i < Duels; i++)
        {
            var loser = (isWon ? foes : own)[i];
            if (!loser.IsAway) Battle.Puff(loser.Place, 4, 1);
            loser.Vanish();
            var winner = (isWon ? own : foes)[i];
            winner.Celebrate(Captain.Goal(isWon) + Right * places[i].X + Away * places[i].Y, Heading + 180);
            if (!isWon && i is 0 or Duels - 1) Captain.Company.Add(winner.Object);
        }
    }
}
