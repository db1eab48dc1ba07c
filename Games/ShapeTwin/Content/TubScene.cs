/*
 * Builds the scene: camera, light, room, unseen walls, the row of slots, the bather, the counters,
 * the end screens and the hints. Build is an iterator, so its body runs as the objects are asked
 * for. The same slots, ui and animator go into the scene and into the engine, which works on them
 * during play. Engine and ui need each other, so the ui is made first and gets the engine
 * afterwards.
 */
namespace Quandrel.ShapeTwin.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Legacy;

/// <summary>A tub full of toys in the evening, a row of places across it, and somebody who sits in it and watches.</summary>
public static class TubScene
{
    /// <summary>
    /// Landing must stay longer than the .3 seconds a picked toy flies, or the warning would come
    /// while the toy is in the air.
    /// </summary>
    private const float Height = 50, Distance = 21.5f, Lens = 28, Front = -4.05f, Top = Bathroom.TubHigh + Bathroom.BoardHigh, Back = 2.5f,
        RowSize = .82f / 1.12f, Landing = .4f, FingerSize = 108;      // no toy shall be hidden by it

    public static IEnumerable<SceneObject> Build()
    {
        var rotation = Angles3.ToRotation(Height, 0, 0);
        // Set back from the point (0, .6, 1.12) along the line of sight, so that point stays in
        // the middle when Height or Distance changes.
        var camera = new SceneObject("Camera", new Vector3(0, .6f, 1.12f) - Vector3.Transform(Vector3.UnitZ, rotation) * Distance,
            new(Height, 0, 0)) { new OutputCamera { FieldOfView = Lens } };
        yield return camera;
        yield return new SceneObject("Air")
        {
            new Mood
            {
                SunHeading = 0, SunAside = 48, SunHeight = 52, Clouding = 0, Sun = new Vector3(1.16f, .84f, .50f) * .92f,
                SkyLight = new Vector3(.78f, .82f, 1.20f) * .54f,
                GroundLight = new Vector3(.98f, .84f, 1.02f) * .50f, SkyTop = 0x123A66, SkyHorizon = 0x1F5F85, SkyBottom = 0x1F5F85, FogFrom = 60,
                FogTo = 90, ShadowCentre = new(0, 0, .5f),
                ShadowReach = 6.5f,
            },
        };
        // The engine reads its level from TempDataHolder.Instance when it starts, and fails on
        // null if there is none by then.
        yield return new SceneObject("Memory") { new TempDataHolder() };
        yield return Ambience.Of(SoundBook.Breeze);
        foreach (var thing in TubRoom.Build()) yield return thing;
        foreach (var wall in Walls()) yield return wall;

        var board = new SceneObject("Board", new Vector3(0, Top - Bathroom.BoardHigh, Front)) { Bathroom.Board.Drawn() };
        var slots = new ItemSlot[Bathroom.BoardPlaces];
        for (int i = 0; i < slots.Length; i++)
        {
            slots[i] = new();
            // The division is in whole numbers: seven places give -3 to 3 steps, even about the
            // middle, while an even number of places would sit half a step to the left.
            board.Add(new SceneObject("Slot", new Vector3((i - Bathroom.BoardPlaces / 2) * Bathroom.BoardStep, Bathroom.BoardHigh + .34f, 0),
                scale: RowSize) { slots[i] });
        }

        yield return board;
        var bather = TubRoom.Bather();
        (bather.Transform.LocalPosition, bather.Transform.LocalAngles, bather.Transform.LocalScale) =
            (new(.05f, -.42f, 3.1f), new(0, 176, 0), new(2.15f));
        var moves = new Animator(BatherMoves.Table);
        bather.Add(moves);
        yield return bather;

        // The Next key reads this variable when it is pressed, so the end screens can be built
        // before the ui that holds them.
        ShapeTwinUI ui = null!;
        SceneObject won = EndScreens.Won(new() { Next = () => ui.NextLevelButton(), Leave = Leave }, "All found!").About(bather),
            lost = EndScreens.Lost(new() { Again = static () => ArcadeVisit.Current.BeginAgain(), Leave = Leave }, "No room!");
        lost.Get<HeroShot>()!.Remove();
        lost.Add(new NoRoom { Camera = camera.Transform, Bather = bather });
        foreach (var end in (SceneObject[])[won, lost]) SetInOneRow(end);
        var list = new SceneObject("Objectives", RectTransform.At(Anchor.Top, 66, -40, 860, 200)) { new Row { Align = Anchor.Centre, Spacing = 26 } };
        ui = new() { _objectiveList = list, _objectiveUITemplate = new(WantedCard.Build), _levelCompleteUI = won, _levelFailedUI = lost };
        // Toys start within x -2 to 2, y 1.25 to 5.15 and z -2.9 to .3. This must stay inside the
        // walls, or some would fall outside the tub.
        var spawn = new Transform { LocalPosition = new(0, 3.2f, -1.3f), LocalScale = new(4, 3.9f, 3.2f) };      // not over his head
        var engine = new ShapeTwinEngine
        {
            _spawnAreaTransform = spawn, _itemSlots = slots, _levels = Heaps.All, _ui = ui, _characterAnimator = moves,
        };
        ui._engine = engine;
        yield return new SceneObject("Spawn Area", spawn);
        yield return new SceneObject("Wanted", Canvas.NewRect()) { new Canvas { Band = CanvasBand.Hud }, ui, list };
        var (source, notes) = (new SoundSource(), new SoundSource());
        yield return new SceneObject("Feel")
        {
            source, notes, new TubFeel { Engine = engine, Source = source, Notes = notes, Bather = moves, Won = won },
        };
        yield return new SceneObject("Heap") { engine };
        var hint = PointingHand.Build(taps: true);
        ((RectTransform)hint.Find("Hand")!.Transform).SizeDelta = new(FingerSize);
        hint.Add(new FirstFind { Engine = engine });
        yield return hint;
        bool hasMerged = false;
        engine.Happened += (what, _) => hasMerged |= what == ShapeTwinEngine.Happening.Merged;
        yield return HintLine.Until(() => hasMerged || engine.LevelIndex > 0, "Find three alike!");
        float hadRoom = 0;
        // hadRoom follows the clock while there is room. If a toy leaves a single place at 10.0 it
        // stops, and the text shows after 10.4 unless room is made before.
        yield return HintLine.While(() =>
        {
            if (engine.IsOver || !IsNearlyFull(slots)) hadRoom = Clock.Time;
            return Clock.Time > hadRoom + Landing ? "Only one place left!" : "";        // not before the last one lies there
        });
        yield return won;
        yield return lost;

        static void Leave() => ArcadeVisit.Current.Leave();
    }

    /// <summary>Above the large key somebody's face would be.</summary>
    private static void SetInOneRow(SceneObject end)
    {
        // Both keys and the gap make 914 together, centred: the main key has its middle at -147
        // and spans -457 to 163, the leaving key at 322 and spans 187 to 457.
        const float low = 56, high = 160, wide = 620, narrow = 270, gap = 24;
        var screen = end.Require<EndScreen>();
        Place(screen.MainButton!, -(narrow + gap) / 2, wide);
        Place(screen.LeaveButton!, (wide + gap) / 2, narrow);

        static void Place(Button key, float x, float width)
        {
            var place = (RectTransform)key.Transform;
            (place.AnchoredPosition, place.SizeDelta) = (new(x, low), new(width, high));
        }
    }

    /// <summary>Three alike are about to make room.</summary>
    private static bool IsNearlyFull(ItemSlot[] slots)
    {
        // A toy counts from the moment it is picked, not when it lands. With seven places A A B B
        // C C is nearly full, A A A B B C is not.
        var row = slots.Where(static slot => slot.MyItem != null).Select(static slot => slot.MyItem!.ItemID).ToList();
        return row.Count == slots.Length - 1 && !row.Exists(kind => row.Count(other => other == kind) > 2);
    }

    /// <summary>Keep the toys in: the sides lean outwards and are higher than anything flies.</summary>
    private static IEnumerable<SceneObject> Walls()
    {
        // Boxes are moved outwards by half their thickness, so side, near and Back say where the
        // inner faces stand. The floor's upper face lies at .1.
        const float high = 14, thick = 2, side = 2.32f, near = -3.35f;
        yield return Solid("Floor", new(0, -thick / 2 + .1f, 0), new(12, thick, 16));
        yield return Solid("Left", new(-side - thick / 2, high / 2, 0), new(thick, high, 16));
        yield return Solid("Right", new(side + thick / 2, high / 2, 0), new(thick, high, 16));
        yield return Solid("Near", new(0, high / 2, near - thick / 2), new(12, high, thick));
        yield return Solid("Far", new(0, high / 2, Back + thick / 2), new(12, high, thick));
        yield return Solid("Lid", new(0, high + thick / 2, 0), new(12, thick, 16));
    }

    /// <summary>
    /// Some boxes stand between the camera and the toys. A pick ray that stopped at one would find
    /// no item there, hence the layer.
    /// </summary>
    private static SceneObject Solid(string name, Vector3 place, Vector3 size) =>
        new(name, place, layer: Layers.IgnorePicks) { new BoxCollider { Size = size } };
}
