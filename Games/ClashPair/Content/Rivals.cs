namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Where there is no other side on the board, two of the violet ones watch from floats of their own, and dread every walk: they drift off from it,
/// and out from behind whoever comes near them.
/// </summary>
internal sealed class Rivals : Component
{
    private const float Size = 1.4f, FloatSize = 1.5f, LeanBack = -13, Bob = .035f, BobPace = 1.7f, Shore = 1.8f, High = .45f, Aside = 2.3f;

    /// <summary>How far they drift off during a walk, and how fast.</summary>
    private const float Away = 1.2f, Drift = 2.4f;

    /// <summary>
    /// Who stands so near to the end of the board would hide them; so much room each of them needs beside him, and so far from the middle both stay.
    /// </summary>
    private const float LastRows = 1.6f, Room = 1.6f, Innermost = .7f;

    private static readonly StateTable Dread = new StateTable().Add("Idle", WalkLook.Threat).Add("Startled", FigureClips.Shiver)
        .Go("Idle", "Startled", When.On("Startled")).Go("Startled", "Idle", When.Off("Startled"));

    /// <summary>Whoever is startled hugs himself: a blade in that hand would lie across his mouth.</summary>
    private readonly List<SceneObject> gasps = [], swords = [];
    private readonly List<Animator> moves = [];
    private readonly List<Transform> floats = [];
    private Vector3 place;
    private float last, away;

    public required GridManager Grid { get; init; }

    protected override void OnCreated()
    {
        Grid.BoardLoaded += _ => Land();
        foreach (int side in FigureParts.Sides)
        {
            var outfit = new Outfit(Palette.Skins[side + 1], Palette.Ink, 0x8A5CF0, 0x4A3CA8)
            {
                Hat = side < 0 ? Hats.Pirate : Hats.Wizard, Hair = Hairs.Short,
            };
            var figure = Figure.Create(outfit, "Rival");
            (figure.Transform.LocalScale, figure.Transform.LocalAngles) = (new(Size), new(0, 180 + side * 12, 0));
            figure.Find("Rig/Hips/Neck")!.Transform.LocalAngles = new(LeanBack, 0, 0);
            var sword = new SceneObject("Sword", scale: 1.15f) { Tools.Sword.Drawn(Palette.Violet) };
            figure.Find("Rig/Hips/Arm.R/Slot.R")!.Add(sword);
            swords.Add(sword);
            var animator = new Animator(Dread);
            figure.Add(animator);
            moves.Add(animator);
            var gasp = new SceneObject("Gasp", new Vector3(0, Figure.HeadMiddle, 0), active: false) { Faces.Gasp.Airy() };
            figure.FindDeep("Head")!.Add(gasp);
            gasps.Add(gasp);
            var raft = new SceneObject("Float", new Vector3(side * Aside, 0, 0))
            {
                new SceneObject("Lower Deck", new Vector3(0, -High, 0), scale: FloatSize * 1.2f) { LanternLake.RoundFloat.Drawn(0xA68CF0) },
                new SceneObject("Deck", scale: FloatSize) { LanternLake.RoundFloat.Drawn(0xC9B4FF) }, figure, new ContactShade { Radius = .7f },
            };
            floats.Add(raft.Transform);
            Object.Add(raft);
        }
    }

    protected override void OnUpdate()
    {
        bool isStartled = Grid.gameState == GridManager.State.play;
        away = away.Nearing(isStartled ? Away : 0, Drift);
        Transform.LocalPosition = place + new Vector3(0, Bob * MathF.Sin(Clock.Time * BobPace), away);
        for (int i = 0; i < floats.Count; i++)
        {
            float aside = FreePlace(FigureParts.Sides[i]);
            floats[i].LocalPosition = new(floats[i].LocalPosition.X.Nearing(aside, Drift), 0, 0);
        }

        foreach (var one in moves) one.Set("Startled", isStartled);
        foreach (var gasp in gasps)
            if (gasp.ActiveSelf != isStartled) gasp.SetActive(isStartled);
        foreach (var sword in swords)
            if (sword.ActiveSelf == isStartled) sword.SetActive(!isStartled);
    }

    /// <summary>Beside whoever stands before it.</summary>
    private float FreePlace(int side)
    {
        foreach (var one in Grid.characters)
        {
            float before = one.Transform.Position.X * side;
            if (one.dead || last - one.Transform.Position.Z > LastRows || MathF.Abs(before - Aside) > Room) continue;
            return side * (before < Aside - Room / 2 ? before + Room : MathF.Max(before - Room, Innermost));
        }

        return side * Aside;
    }

    /// <summary>Behind the last row of the board.</summary>
    private void Land()
    {
        last = 0;
        foreach (var cell in Grid.cells) last = MathF.Max(last, cell.Transform.Position.Z);
        place = new(0, High, last + Shore);
    }
}
