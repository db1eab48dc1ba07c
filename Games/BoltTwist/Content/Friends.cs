/*
 * Builds the three pets of a board and directs them. Build puts two behind the door, each moved by
 * its own Peeking, and one outside, then hooks ComeOut to the door's Opened. OnUpdate cheers once
 * for each plank that no screw holds any longer. ComeOut takes the two from Peeking, lets them hop
 * out one after the other, and sets nextHearts, on which the stream of hearts in OnUpdate waits.
 */
namespace Quandrel.BoltTwist.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Two who wait behind the door, and the one whom the board before has set free. They cheer for every plank that falls, and hop out as soon as none
/// bars their way.
/// </summary>
internal sealed class Friends : Component
{
    private const float Pause = .35f, HopHeight = 1.6f, HopSeconds = .75f, OutsideSize = 2.5f;

    private static readonly PetKind[] Kinds =
    [
        Pets.Dog, Pets.Cat, Pets.Bunny, Pets.Fox, Pets.Panda, Pets.Penguin, Pets.Owl, Pets.Turtle, Pets.Unicorn, Pets.Dragon,
    ];

    /// <summary>After the first two houses, they have dressed up.</summary>
    private static readonly (MeshRecipe Look, Rgba? Colour)[] Party =
        [(Hats.Crown, null), (Hats.Pirate, null), (Hats.Wizard, null), (Hats.Viking, null), (Hats.Beanie, Palette.Red), (Hats.Chef, null)];

    private static readonly PetKind[] HatsFit = [Pets.Dog, Pets.Cat, Pets.Bunny, Pets.Fox];

    private const int UndressedBoards = 10;
    private const float HatSize = .42f;
    private static readonly Vector3 HatAbove = new(0, .08f, 0);

    /// <summary>Where they land: beside each other, in front of the planks.</summary>
    private static readonly Vector3[] Outside = [new(.02f, 0, -3.3f), new(1.35f, 0, -3.4f)];

    /// <summary>
    /// Free can cut Joy short as well as Idle, so a pet still cheering for the last plank need not
    /// finish first.
    /// </summary>
    private static readonly StateTable Moves = new StateTable()
        .Add("Idle", PetClips.Idle).AddTriggered("Joy", PetClips.Happy, next: "Idle", restarts: true).Add("Free", PetClips.Happy)
        .Go("Idle", "Free", When.On("Free"))
        .Go("Joy", "Free", When.On("Free"));

    private static readonly ParticleStyle Love = new()
    {
        Mesh = Treasure.Heart, Colours = [Palette.Red, Palette.Pink], Size = .6f, Speed = 1.6f, Spread = 35, Gravity = -.6f,
        Life = 1.5f, Radius = .5f, Spin = 0, Glow = .3f,
    };

    private static readonly Vector3 Overhead = new(-.1f, 2.4f, -3);

    private const float BetweenHearts = .16f;

    private readonly List<Plank> fallen = [];
    private float nextHearts = float.MaxValue;

    public required IReadOnlyList<Plank> Planks { get; init; }
    public required IReadOnlyList<SceneObject> Inside { get; init; }
    public required SceneObject Before { get; init; }
    public required Particles Hearts { get; init; }
    public required SoundSource Sounds { get; init; }

    /// <summary>
    /// An iterator: no pet exists and the door has no listener until the result is enumerated, and
    /// a second enumeration would make and hook up another set.
    /// </summary>
    public static IEnumerable<SceneObject> Build(int number, FreeDoor door, IReadOnlyList<Plank> planks)
    {
        // Board 4 gives (8 + 0 + 10 + 0) % 10 = 8, a unicorn, and a dragon beside it. Board 5
        // starts the next house, whose extra 1 makes it a cat and a bunny. The one outside is the
        // right one of the board before; for board 0 that is board -1, which the added
        // Kinds.Length keeps from a negative index.
        SceneObject left = Pet(KindAt(number, 0), new(-.78f, 2.0f, 1.2f), 3.1f, 172),
            right = Pet(KindAt(number, 1), new(.80f, 2.05f, 1.3f), 3.0f, 186),
            before = Pet(KindAt(number - 1, 1), new(-1.35f, -.02f, -3.4f), 2.3f, 162);
        foreach (var inside in (SceneObject[])[left, right]) inside.Add(new Peeking { Planks = planks });
        int side = number % 2;
        // Even boards may dress the left one, odd boards the right. Board 10 has a bunny on the
        // left and takes Party[5], the chef's hat; board 11 has a penguin on the right, so nobody
        // wears one.
        if (number >= UndressedBoards && HatsFit.Contains(KindAt(number, side))) Dress(side == 0 ? left : right, Party[number / 2 % Party.Length]);
        var (hearts, sounds) = (new Particles { Style = Love }, new SoundSource());
        var friends = new Friends { Planks = planks, Inside = [left, right], Before = before, Hearts = hearts, Sounds = sounds };
        door.Opened += () => friends.ComeOut(friends.DestroyToken).Forget();
        yield return new SceneObject("Friends", position: new(0, 4.4f, -.3f)) { friends, hearts, sounds };
        yield return left;
        yield return right;
        yield return before;
    }

    protected override void OnUpdate()
    {
        foreach (var plank in Planks)
        {
            // Without the list, a plank would be cheered in every frame in which HeldBy is 0.
            if (plank.HeldBy > 0 || fallen.Contains(plank)) continue;
            fallen.Add(plank);
            Cheer();
        }

        // float.MaxValue holds this back until ComeOut sets the time. Adding to nextHearts, not to
        // the clock, makes up for a slow frame with one heart in each of the following.
        if (Clock.Time < nextHearts) return;
        nextHearts += BetweenHearts;
        Hearts.Emit(1);
    }

    /// <summary>In every house, others share the straw.</summary>
    private static PetKind KindAt(int board, int side) =>
        Kinds[(board * 2 + side + Kinds.Length + Math.Max(0, board) / Yard.BoardsEach) % Kinds.Length];

    private static SceneObject Pet(PetKind kind, Vector3 place, float size, float heading)
    {
        var pet = Art.Pet.Create(kind);
        (pet.Transform.LocalPosition, pet.Transform.LocalAngles, pet.Transform.LocalScale) = (place, new(0, heading, 0), new(size));
        pet.Add(new Animator(Moves));
        return pet;
    }

    private static void Dress(SceneObject pet, (MeshRecipe Look, Rgba? Colour) hat)
    {
        var head = pet.FindDeep("Head")!;
        // Level with the eyes but at depth 0 of the head, then a little higher; as a child of the
        // head it follows each of its moves.
        head.Add(new SceneObject("Hat", head.Find("Eyes")!.Transform.LocalPosition with { Z = 0 } + HatAbove, new(-6, 0, 8), HatSize)
        {
            hat.Look.Drawn(hat.Colour),
        });
    }

    private void Cheer()
    {
        Hearts.Emit(5);
        Sounds.Play(SoundBook.Bark, .6f);
        foreach (var pet in Inside) pet.Require<Animator>().Trigger("Joy");
        Before.Require<Animator>().Trigger("Joy");
    }

    private async Task ComeOut(CancellationToken ct)
    {
        await Wait.Seconds(Pause, ct);
        for (int i = 0; i < Inside.Count; i++)
        {
            var pet = Inside[i].Transform;
            Sounds.Play(SoundBook.Jump);
            // Peeking writes position and scale in every update and would overrule both tweens.
            pet.Object.Require<Peeking>().Enabled = false;
            pet.TweenScale(OutsideSize, HopSeconds);
            // A hop lasts longer than the pause: the first lands after 1.10 s, while the second,
            // begun at .70, is still in the air until 1.45. Inside may not hold more pets than
            // Outside has places.
            pet.TweenJump(Outside[i], HopHeight, HopSeconds).OnComplete(() =>
            {
                Sounds.Play(SoundBook.Land);
                pet.Object.Require<Animator>().Set("Free", true);
            });
            await Wait.Seconds(Pause, ct);
        }

        Before.Require<Animator>().Set("Free", true);
        (Hearts.Object.Transform.Position, nextHearts) = (Overhead, Clock.Time);
    }
}
