/*
 * Builds three onlookers for one side and sends them between their places in the lane and their
 * own gate. Build makes the figures and notes them in men, together with the places they must find
 * again. OnUpdate then watches the engine for fighters and calls Go when what is wanted differs
 * from isAway. Go starts the run, and its completion brings back the cheering or hides the man.
 */
namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>
/// A few of each side who make faces at the others across the middle as long as nobody fights. They take no part: when somebody is sent who
/// does, they run home.
/// </summary>
internal sealed class Vanguard : Component
{
    /// <summary>
    /// On during a run in either direction, not just on the way home; it switches the animation
    /// between Cheer and Run.
    /// </summary>
    private const string Away = "Away";
    private const int Men = 3;
    private const float Size = 1.12f, Apart = 1.15f, Lag = .45f, Quiet = 1.5f, HomeSeconds = .8f, LooksEvery = .2f;

    /// <summary>Where they stand, from the middle of the lane, and by how much they turn towards us.</summary>
    private const float Middle = .3f, Near = 1.25f, ToUs = 38;

    private static readonly StateTable Moves = new StateTable().Add("Cheer", FigureClips.Cheer).Add("Run", FigureClips.Run)
        .Go("Cheer", "Run", When.On(Away)).Go("Run", "Cheer", When.Off(Away));

    private readonly List<(Transform Man, Animator Moves, Vector3 Place)> men = [];
    private float quietSince, nextLook;
    /// <summary>
    /// Which way they were last sent: it changes as the run begins, not when they arrive.
    /// </summary>
    private bool isAway;

    public required SquadDropEngine Engine { get; init; }
    public required bool IsOwn { get; init; }

    public static SceneObject Build(Season season, SquadDropEngine engine, bool isOwn)
    {
        var guard = new Vanguard { Engine = engine, IsOwn = isOwn };
        var all = new SceneObject(isOwn ? "Own Vanguard" : "Enemy Vanguard") { guard };
        int side = isOwn ? -1 : 1;
        var team = isOwn ? Team.Own : Team.Foe;
        for (int i = 0; i < Men; i++)
        {
            var outfit = Outfit.Guest(i * 3 + (isOwn ? 2 : 4)) with { Hair = Hairs.Short, Shirt = team };
            var man = PlainFigure.Create(outfit);
            man.FindDeep("Prop Slot")!.Add(new SceneObject("Hat") { (i == 1 ? season.Helmet : season.Band).Drawn(team) });
            var moves = new Animator(Moves);
            man.Add(moves);
            man.Add(new ContactShade { Radius = .36f });
            // The middle man stands in front and the others .45 further back. Own men get z -.95
            // and -1.4, the enemy's 1.55 and 2; side also shifts the two rows apart by .4 in x.
            var place = new Vector3((i - 1) * Apart + side * .2f, 0, Middle + side * (Near + (i == 1 ? 0 : Lag)));
            (man.Transform.LocalPosition, man.Transform.LocalScale) = (place, new(Size));
            man.Transform.LocalAngles = new(0, Facing(isOwn), 0);
            guard.men.Add((man.Transform, moves, place));
            all.Add(man);
        }

        return all;
    }

    protected override void OnUpdate()
    {
        if (Clock.Time < nextLook) return;
        nextLook = Clock.Time + LooksEvery;
        if (!Engine.GameActive || IsFought()) quietSince = Clock.Time;
        // Zero means that no look has yet met a fight or an idle game. Without that case they
        // would run home at once if the clock stood below 1.5 s.
        bool isWanted = Clock.Time - quietSince > Quiet || quietSince == 0;
        // Equal means a change is due: wanted while away, or unwanted while here.
        if (isWanted == isAway) Go(isWanted);
    }

    private static float Facing(bool isOwn) => isOwn ? 180 - ToUs : 180 + ToUs / 2;

    private bool IsFought()
    {
        foreach (var unit in Engine.Units)
            if (!unit.IsRooted && !unit.Dead) return true;
        return false;
    }

    private void Go(bool comes)
    {
        isAway = !comes;
        float home = IsOwn ? Field.OwnGate : Field.EnemyGate;
        foreach (var (man, moves, place) in men)
        {
            // On the way home they close up: x -1.35 becomes -.405.
            var goal = comes ? place : new Vector3(place.X * .3f, 0, home);
            moves.Set(Away, true);
            // A run may be cut short by the next; the old one is dropped, and he starts from where
            // he is.
            man.KillTweens();
            // He was hidden at the end of his way home, so he has to be switched on before he
            // runs.
            if (comes) man.Object.SetActive(true);
            man.LocalAngles = new(0, comes == IsOwn ? 0 : 180, 0);
            man.TweenLocalMove(goal, HomeSeconds).OnComplete(() =>
            {
                moves.Set(Away, false);
                man.LocalAngles = new(0, Facing(IsOwn), 0);
                if (!comes) man.Object.SetActive(false);
            });
        }
    }
}
