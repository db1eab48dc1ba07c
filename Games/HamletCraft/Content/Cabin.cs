namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A house of one room with flowers before its lit windows: whoever lives on the water makes do with it until there is a village.</summary>
internal static class Cabin
{
    private const float Deck = .26f, Home = .62f, Person = .44f;

    /// <summary>Beside the door, so that neither hides the other.</summary>
    private static readonly Vector3 Porch = new(-.3f, Deck, -.3f), Inside = new(.14f, Deck, .14f);

    /// <summary>One unit wide, with its door towards -z.</summary>
    public static SceneObject Build(HouseStyle style, MeshRecipe roof) => new("Cabin")
    {
        Hamlet.Storey.Drawn(style.Wall), new SceneObject("Door") { Hamlet.DoorFrame.Airy(style.Roof) },
        new SceneObject("Window", Vector3.Zero, new(0, 90, 0)) { Hamlet.FlowerWindow.Airy(style.Shutters) },
        new SceneObject("Window", Vector3.Zero, new(0, -90, 0)) { Hamlet.FlowerWindow.Airy(style.Shutters) },
        new SceneObject("Roof", position: Vector3.UnitY) { roof.Drawn(style.Roof, style.Wall) },
    };

    /// <summary>On a raft, with somebody before it who waves to us.</summary>
    public static SceneObject OnRaft(HouseStyle style, MeshRecipe roof, int outfit)
    {
        var home = Build(style, roof);
        (home.Transform.LocalPosition, home.Transform.LocalScale) = (Inside, new(Home));
        var owner = Figure.Create(Outfit.Guest(outfit), "Owner");
        (owner.Transform.LocalPosition, owner.Transform.LocalAngles, owner.Transform.LocalScale) = (Porch, new(0, 180, 0), new(Person));
        owner.Add(new ClipPlayer(FigureClips.WaveHand) { PlaysAtOnce = true });
        return new("Houseboat") { Harbour.RaftDeck.Drawn(), home, owner };
    }

    /// <summary>A raft full of flowers, and who waters them.</summary>
    public static SceneObject Garden()
    {
        var gardener = Figure.Create(Outfit.Guest(34), "Gardener");
        (gardener.Transform.LocalPosition, gardener.Transform.LocalAngles, gardener.Transform.LocalScale) =
            (new(-.22f, Deck, -.18f), new(0, 180, 0), new(Person));
        gardener.Add(new ClipPlayer(FigureClips.WaveHand) { PlaysAtOnce = true });
        return new("Floating Garden")
        {
            Harbour.RaftDeck.Drawn(), gardener, new SceneObject("Bed", new Vector3(.2f, Deck, -.16f), scale: .4f) { FrontGarden.FlowerBed.Drawn() },
            new SceneObject("Tree", new Vector3(.16f, Deck, .26f), scale: .42f) { Outdoors.AppleTree.Drawn() },
        };
    }

    /// <summary>A raft with what the next house is made of.</summary>
    public static SceneObject Supplies() => new("Supplies")
    {
        Harbour.RaftDeck.Drawn(),
        new SceneObject("Roof", new Vector3(-.16f, Deck, .16f), scale: .6f) { Town.HipRoof.Drawn(Palette.Blue) },
        new SceneObject("Door", new Vector3(.14f, Deck, -.26f), new(-12, 0, 0), .85f) { Hamlet.DoorLeaf.Drawn(Palette.Red) },
        new SceneObject("Crate", new Vector3(-.26f, Deck, -.3f), new(0, 15, 0), .5f) { Harbour.Crate.Drawn() },
    };
}
