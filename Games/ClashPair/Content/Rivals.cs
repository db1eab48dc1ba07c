namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Where there is no other side on the board, two of the violet ones live in the castle. They look on unarmed, dread every walk, and
/// step along their wall, out from behind whoever comes near it.
/// </summary>
internal sealed class Rivals : Component
{
    private const float Size = 1.65f, LeanBack = -13, Aside = 1.95f, BesideWinner = 1.5f, Steps = 2.4f;

    /// <summary>Who stands so near to the castle would hide them; so much room each of them needs beside him, and where else he may stand.</summary>
    private const float Near = 3.4f, Room = 1.6f, Innermost = .9f, Outermost = 2.7f;

    private static readonly StateTable Dread = new StateTable().Add("Idle", FigureClips.Idle).Add("Startled", FigureClips.Shiver)
        .Go("Idle", "Startled", When.On("Startled")).Go("Startled", "Idle", When.Off("Startled"));

    private readonly List<Guard> guards = [];
    private bool wasStartled;

    public required GridManager Grid { get; init; }

    public IEnumerable<SceneObject> Figures => guards.Select(static guard => guard.Figure);

    private bool IsBeaten => Grid.p1Score >= Grid.winScore;

    protected override void OnCreated()
    {
        foreach (int side in FigureParts.Sides)
        {
            var outfit = new Outfit(Palette.Skins[side + 1], Palette.Ink, 0x8A5CF0, 0x4A3CA8)
            {
                Hat = side < 0 ? Hats.Pirate : Hats.Wizard, Hair = Hairs.Short,
            };
            var figure = Figure.Create(outfit, "Rival");
            figure.Transform.LocalPosition = new(side * Aside, 0, 0);
            (figure.Transform.LocalScale, figure.Transform.LocalAngles) = (new(Size), new(0, 180 + side * 12, 0));
            figure.Find("Rig/Hips/Neck")!.Transform.LocalAngles = new(LeanBack, 0, 0);
            var moves = new Animator(Dread);
            figure.Add(moves);
            figure.Add(new ContactShade { Radius = .5f });
            // by this name the last picture knows that he has a face for it
            var gasp = new SceneObject("Mouth", new Vector3(0, Figure.HeadMiddle, 0), active: false) { Faces.Gasp.Airy() };
            figure.FindDeep("Head")!.Add(gasp);
            guards.Add(new(side, figure, moves, gasp));
            Object.Add(figure);
        }
    }

    protected override void OnUpdate()
    {
        bool isStartled = Grid.gameState == GridManager.State.play || IsBeaten;
        foreach (var guard in guards)
        {
            var place = guard.Figure.Transform;
            place.LocalPosition = new(place.LocalPosition.X.Nearing(FreePlace(guard.Side), Steps), 0, 0);
            if (isStartled == wasStartled) continue;
            guard.Moves.Set("Startled", isStartled);
            guard.Gasp.SetActive(isStartled);
        }

        wasStartled = isStartled;
    }

    /// <summary>His post, or where he is seen best past whoever stands before it.</summary>
    private float FreePlace(int side)
    {
        if (IsBeaten) return side * BesideWinner;
        float best = side * Aside, most = RoomAt(best);
        if (most >= Room) return best;
        foreach (float place in (ReadOnlySpan<float>)[Innermost, Outermost])
            if (RoomAt(side * place) is var room && room > most) (best, most) = (side * place, room);
        return best;
    }

    /// <summary>How far aside from there the next one stands who could hide him.</summary>
    private float RoomAt(float x)
    {
        float room = float.MaxValue;
        foreach (var one in Grid.characters)
            if (!one.dead && Transform.Position.Z - one.Transform.Position.Z < Near) room = MathF.Min(room, MathF.Abs(one.Transform.Position.X - x));
        return room;
    }

    private readonly record struct Guard(int Side, SceneObject Figure, Animator Moves, SceneObject Gasp);
}
