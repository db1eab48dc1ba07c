namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Village;

/// <summary>The island of the beginning: thirty taps make a village, and a storm takes it.</summary>
internal static class IntroScene
{
    /// <summary>From so low that doors and windows are seen, not roofs.</summary>
    private const float Pitch = 33;

    private const float Distance = 20;

    /// <summary>So far she stands before the middle of her land: houses will close in on it, and their eaves would hide her.</summary>
    private const float BeforeDoors = .4f;

    /// <summary>From her seat to where her words begin: on the water, below her feet.</summary>
    private const float BeforeFeet = 1;

    /// <summary>The raft before the village is as much worth seeing as what lies behind it.</summary>
    private const float LooksBefore = 1.4f;

    /// <summary>So far the ground on which one could build shines through the water.</summary>
    private const int Sandbank = 2;

    private static readonly Vector3 Raft = BoardScene.ToUs * 6.2f;

    /// <summary>So small that they fit between two piles.</summary>
    private const float Crew = .78f;

    /// <summary>What the rafts bring, from left to right.</summary>
    private static readonly MeshRecipe[] Materials = [Woodwork.Blocks, Woodwork.Boards, Woodwork.Tiles];

    /// <summary>Before the rafts, as we see them.</summary>
    private static readonly (float X, float Z, float Size)[] Lilies = [(-1.15f, -.78f, .52f), (.15f, -.8f, .44f), (1.05f, -.77f, .56f)];

    public static IEnumerable<SceneObject> Build()
    {
        var engine = BoardScene.NewEngine();
        (engine._tapToBuildMode, engine._tapsHitBlocks) = (true, true);
        engine._houseBlockTemplate = new(static () => Pieces.Build(new VillageFuseBlock
        {
            ID = "House", _levelVisuals = [Houses.Template("House", HouseStyle.All[Dice.Next(HouseStyle.All.Length)])],
        }));
        var board = new SceneObject("Board", position: new(0, BoardScene.Plane, 0)) { engine, engine._grid.Object };

        // on the side towards us: houses rise behind her, unless somebody wants them in the water before her
        var guide = People.Build("Guide", People.Guide, new(2, 1, -2), People.GuideSize, isInStorm: true);
        engine._character1 = guide;
        guide.MyBlock!.NonInteractable = true;
        guide.Object.Layer = Layers.IgnorePicks;
        guide._animator.Transform.LocalPosition += BoardScene.ToUs * BeforeDoors;
        guide._speechBubbleAnchor.LocalPosition = new Vector3(0, Pieces.Floor, 0) + BoardScene.ToUs * BeforeFeet;
        guide.Object.Add(LastLawn());
        BoardScene.Put(board, guide.Object);
        foreach (var cell in (Vector3Int[])[new(2, 0, -2), new(1, 0, -2), new(2, 0, -1)])
        {
            var land = LandTile.Build(cell, 0).Object;
            land.Layer = Layers.IgnorePicks;
            BoardScene.Put(board, land);
        }

        for (int x = -Sandbank; x <= Sandbank; x++)
            for (int z = -Sandbank; z <= Sandbank; z++) yield return LandTile.Shadow(new(x, 0, z));

        BoardScene.Put(board, BoardScene.Cursor(engine));
        BoardScene.Put(board, Supply(engine));
        BoardScene.Put(board, engine._tapHereIndicator = Hint());

        var storm = Tornado.Build(out var tornado, out var camera);
        (engine._tornadoParent, engine._tornadoCamera) = (storm, camera);
        engine.SavedBoardFound += static () => PrototypeMainBehaviour.Instance.EndLevel(completed: true, returnToGameSelection: false);

        var view = BoardScene.View(engine, new Vector3(0, .6f, 0) + BoardScene.ToUs * LooksBefore, Pitch, Distance);
        var air = Lagoon.Morning();
        yield return new SceneObject("View")
        {
            new WholeVillage { Engine = engine, Camera = ((DraggedView)engine._dragCamera!).Camera, Air = air },
        };
        engine._dragCamera.Enabled = false;
        engine._dragCamera = null;      // a finger that moves aims here: what it lets go stands below it
        yield return SceneCamera.Build(camera.Object, view);
        yield return Ambience.Of(SoundBook.Sea);
        foreach (var thing in Lagoon.Build(engine, air, HomeShore.Build(engine), storm)) yield return thing;
        yield return Screens.Build(engine);
        yield return BoardScene.Feel(engine);
        yield return storm;
        yield return new SceneObject("End") { new StormEnd { Engine = engine, Tornado = tornado } };
        yield return board;
    }

    /// <summary>What the storm leaves her: it lies in the land on which she stands, and is seen when that has flown away.</summary>
    private static SceneObject LastLawn() => new("Last Lawn", new Vector3(0, Pieces.Floor - .015f, 0), scale: .98f) { Hamlet.Land.Drawn(0xA2DA5C) };

    /// <summary>All that houses are made of, in two layers on rafts, and carpenters between it.</summary>
    private static SceneObject Supply(VillageFuseEngine engine)
    {
        var slots = new List<Transform>();
        var raft = new SceneObject("Raft", Raft, new(0, BoardScene.Heading, 0)) { new SceneObject("Afloat") { new Afloating() } };
        var deck = raft.Children[0];
        for (int i = 0; i < Materials.Length; i++)
        {
            int x = i - 1;
            deck.Add(new SceneObject("Deck", position: new(x, 0, 0)) { Harbour.RaftDeck.Drawn() });
            for (int z = 0; z < 2; z++)
            {
                var slot = new SceneObject("Slot", position: new(x, .32f, z * .48f - .24f)) { new Pile { Of = Materials[i] } };
                deck.Add(slot);
                slots.Add(slot.Transform);
            }
        }

        foreach (int side in FigureParts.Sides)
            deck.Add(new SceneObject("Crew", new Vector3(side * .5f, .3f, -.06f), scale: Crew) { Carpenter.Build(Outfit.Guest(6 + side)) });
        foreach (var (x, z, size) in Lilies)
            raft.Add(new SceneObject("Lily", new Vector3(x, Lagoon.Water + .01f, z), new(0, x * 110, 0), size)
            {
                Waterside.LilyPad.Airy(), new SceneObject("Lotus", new Vector3(0, .03f, 0)) { Waterside.Lotus.Airy() },
            });

        engine._materialSlots = [.. slots];
        engine._materialSlotOffset = .25f;
        engine._materialTemplate = new(static () => new SceneObject("Material", scale: .72f)
        {
            new BuildingMaterial(),
            new SceneObject("Particle Smoke Trail", active: false)
            {
                new Trail { Width = .09f, Time = .14f, Colour = Rgba.White.Fade(.35f) }, new Ending()
            },
        });
        return raft;
    }

    /// <summary>A hand where the water is still free.</summary>
    private static SceneObject Hint() => new("Tap Here", new Vector3(1, .3f, 1.2f), active: false)
    {
        new WorldPanel { Nearness = 4, SortOrder = 3 },
        new SceneObject("Hand", RectTransform.At(Anchor.Centre, 26, -44, 110, 110))
        {
            new Image { Sprite = "Hand", Shadow = .35f }, new Breathing { Amount = .1f, PerSecond = 1.2f }
        },
    };
}
