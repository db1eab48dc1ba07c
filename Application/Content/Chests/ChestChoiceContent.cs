/*
 * Builds the screen on which a new chest falls, waits for a choice, and then flies home or breaks.
 * Build sets up the stage, the keys and the texts, and hands the keys, two labels and the animator
 * to ChestUnlockSlotsUIRoot. What moves is in States, whose clips find their objects by name, so a
 * name in Build and in the table must agree. ChestMoves poses the chest from the seconds played,
 * while the keys of the other tracks are fractions of the clip's length.
 */
namespace Quandrel.Application.Content;

using System.Numerics;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The screen on which a new chest lands, and waits for what the player makes of it.</summary>
public sealed class ChestChoiceContent : Content
{
    private const string Chest = "New", Balloons = "Balloons";
    /// <summary>
    /// Entrance, Homeward and Breaking are lengths of clips in seconds; Lands and Breaks are
    /// moments within them. Lands serves both ChestMoves.Land, which takes seconds, and key times,
    /// which are fractions: the two agree only while Entrance is 1. Breaks is divided by Breaking
    /// for that reason, 0.4 / 0.8 = 0.5.
    /// </summary>
    private const float Height = -250, Size = .88f, Entrance = 1, Lands = 0.2f, Homeward = 1, Breaking = 0.8f, Breaks = 0.4f;
    private const float HomeSize = 300, FarLight = .4f;

    private static readonly Rgba GoldenLight = new(255, 244, 170, 170);
    private static readonly string[] Parts = ChestMoves.PartsOf(Chest);
    /// <summary>
    /// Both the goal of ChestMoves.Fly and the place of the island's icon, so that the chest
    /// shrinks into the island.
    /// </summary>
    private static readonly Vector3 Home = new(70, 660, 0);

    private static readonly ParticleStyle Planks = new()
    {
        Mesh = new MeshRecipe("Chest Plank", 120, static () => new Shape(Kit.Box(.3f, .09f, .05f, .02f, 1).Paint(Palette.Wood))),
        Pass = DrawPass.Solid, Size = 1, SizeSpread = .5f, Life = 1, Speed = 3.4f, Spread = 100, Radius = .3f, Gravity = 9, Spin = 600,
    };

    /// <summary>
    /// Has to stay below Parts: static fields are set in the order of the text, and the clips take
    /// Parts while the table is made. Complete starts from the pose that Coming holds. In Send Home
    /// the flight ends after 0.55 s with the chest at a tenth of its size; it is switched off at
    /// 0.56, and the island swells to 1.3 at 0.6 as if it had swallowed it.
    /// </summary>
    private static readonly StateTable States = new StateTable()
        .Add("Away", Coming("Away"))
        .AddTriggered("Open", Coming("Open"))
        .AddTriggered("Opened", WithoutWords("Opened").Switch(Chest + "Hop", (0, false)).Switch("Friends", (0, false)))
        .AddTriggered("Complete", new Clip("Complete", Entrance)
            .Pose(Parts, static (chest, t) => ChestMoves.Land(chest, t, Lands))
            .Scale("Rays", [(0, FarLight), (Lands, 0.5f), (Lands + 0.14f, 1.1f), (Lands + 0.3f, 1), (1, 1)])
            .Switch("Sparks", (0, false), (Lands, true)).Switch(Balloons, (0, true), (Lands, false))
            .Scale("Ribbon", [(0, 0), (0.34f, 0), (0.48f, 1.12f), (0.6f, 0.97f), (0.7f, 1), (1, 1)])
            .Scale("Keys", [(0, 0), (0.5f, 0), (0.66f, 1.06f), (0.8f, 0.98f), (0.9f, 1), (1, 1)])
            .Scale(ChestGarden.Front, [(0, 1), (0.42f, 1), (0.58f, 0), (1, 0)]), next: "Waits")
        .Add("Waits", new Clip("Waits", 2.4f, loops: true)
            .Pose(Parts, static (chest, t) => ChestMoves.Wait(chest, t)).Scale(ChestGarden.Front, [(0, 0), (1, 0)]))
        .AddTriggered("Send Home", new Clip("Send Home", Homeward)
            .Pose(Parts, static (chest, t) => ChestMoves.Fly(chest, t, 0.55f, Home))
            .Switch(Chest + "Hop", (0, true), (0.56f, false)).Switch("Trail", (0, false))
            .Scale("HomeIsland", [(0, 0), (0.16f, 1.15f), (0.25f, 1), (0.54f, 1), (0.6f, 1.3f), (0.72f, 0.95f), (0.8f, 1), (1, 1)])
            .Scale("Ribbon", [(0, 1), (0.12f, 0), (1, 0)]).Scale("Keys", [(0, 1), (0.12f, 0), (1, 0)])
            .Scale(ChestGarden.Front, [(0, 0), (0.1f, 0), (0.24f, 1.05f), (0.3f, 1), (1, 1)]))
        .AddTriggered("Destroy", new Clip("Destroy", Breaking)
            .Pose(Parts, static (chest, t) => ChestMoves.Tremble(chest, t))
            .Switch(Chest + "Hop", (0, true), (Breaks / Breaking, false)).Switch("Planks", (0, false), (Breaks / Breaking, true))
            .Scale("Ribbon", [(0, 1), (0.12f, 0), (1, 0)]).Scale("Keys", [(0, 1), (0.12f, 0), (1, 0)])
            .Scale(ChestGarden.Front, [(0, 0), (0.1f, 0), (0.24f, 1.05f), (0.3f, 1), (1, 1)]));

    public override void Register() => Assets.Register("Application/ChestUnlockSlotUI", Build);

    /// <summary>The chest hangs on its balloons and is about to fall: whatever is seen of this screen, it is there.</summary>
    private static Clip Coming(string name) =>
        WithoutWords(name).Pose(Parts, static (chest, _) => ChestMoves.Land(chest, 0, Lands)).Switch(Balloons, (0, true));

    /// <summary>
    /// Equal keys at both ends hold a value still. These are also the values with which Complete
    /// begins, so nothing jumps when the chest starts to fall.
    /// </summary>
    private static Clip WithoutWords(string name) => new Clip(name, 0.1f)
        .Scale("Ribbon", [(0, 0), (1, 0)]).Scale("Keys", [(0, 0), (1, 0)]).Scale("Rays", [(0, FarLight), (1, FarLight)])
        .Scale(ChestGarden.Front, [(0, 1), (1, 1)]);

    /// <summary>So the key that most people press comes up where it stays.</summary>
    private static RectTransform GrowingAbout(float y) =>
        new() { AnchorMin = Vector2.Zero, AnchorMax = Vector2.UnitX, Pivot = new(.5f), AnchoredPosition = new(0, y), SizeDelta = new(0, 2 * y) };

    private static SceneObject Build()
    {
        var chest = ChestStage.Chest(Chests.Common, Chest, Size);
        chest.Children[0].Add(ChestBalloons.Build(Balloons));
        var stage = new SceneObject("Stage", RectTransform.At(Anchor.Centre, 0, Height, 0, 0))
        {
            new SceneObject("Rays", RectTransform.At(Anchor.Centre, 0, 190, 1300, 1300)) { new RaysFace { Near = GoldenLight } },
            ChestStage.Carpet(), ChestStage.Shadow(chest), ChestStage.Friends(), ChestStage.Trail(chest),
            Widgets.Icon(RectTransform.At(Anchor.Centre, Home.X, Home.Y, HomeSize, HomeSize), "HomeIsland"),
            chest,
            new SceneObject("Planks", position: new(0, 200, 0), scale: 640, active: false, layer: Layers.UI)
            {
                new Particles { Style = Planks, Burst = 26 },
            },
            new SceneObject("Sparks", RectTransform.At(Anchor.Centre, 0, 60, 0, 0), active: false) { new SparksFace { Burst = 70, Speed = 1900 } },
        };
        // Only Send Home gives the island a size, so until then it has to be at nothing.
        stage.Find("HomeIsland")!.Transform.LocalScale = Vector3.Zero;

        // Shared with the pivot of Keys below: 60 + 176 / 2 = 148 is the middle of this key, and
        // GrowingAbout(148) makes a box 296 high about it. When Keys is scaled, this key swells on
        // the spot.
        const float sendY = 60, sendHeight = 176;
        var send = Widgets.Key(RectTransform.Across(0, sendY, sendHeight, 130, 130), "Send home", Theme.Go, size: 78, icon: "Home", main: true).Tappable();
        var open = Widgets.Key(RectTransform.Across(0, 268, 140, 190, 190), "", Theme.Treat).Tappable();
        var price = Widgets.Text(RectTransform.At(Anchor.Right, -34, 6, 110, 90), "", Theme.OnColour(60, Theme.Treat), "Price");
        open.Name = "Open now";
        open.Add(Widgets.Text(RectTransform.At(Anchor.Left, 40, 6, 380, 90), "Open now", Theme.OnColour(60, Theme.Treat), "Offer"));
        open.Add(Widgets.Icon(RectTransform.At(Anchor.Right, -142, 6, 96, 96), "Gem"));
        open.Add(price);
        var time = Widgets.Text(RectTransform.Across(0, 440, 80), "", Theme.OnColour(50, Theme.Video), "Where");

        // Kept in variables since each is needed twice: as a component in the tree, and by the
        // root or the Curtain that works with it.
        var (animator, sounds, curtain) = (new Animator(States), new SoundGeneratorBehaviour(), new CanvasGroup());
        // The ground is given the height of the chest's mouth on the screen, so a change of Height
        // moves ground and stage together.
        var content = new SceneObject("Content", RectTransform.Fill())
        {
            curtain, ChestStage.Ground(Height + ChestStage.Mouth), stage,
            Widgets.Ribbon(RectTransform.At(Anchor.Centre, 0, 640, 740, 140), "New chest!", Theme.Treat),
            new SceneObject("Keys", GrowingAbout(sendY + sendHeight / 2))
            {
                open, send, time,
            },
        };
        return new SceneObject("ChestUnlockSlotUI", Canvas.NewRect())
        {
            new Canvas(), animator, sounds, new Curtain { Group = curtain }, content,
            new ChestUnlockSlotsUIRoot
            {
                _animator = animator, _claimInstantPriceText = price.Require<Label>(),
                _timeAtHomeText = time.Require<Label>(),
                _claimChestImmediateButton = open.Require<Button>(), _sendChestHomeButton = send.Require<Button>(),
                _soundGenerator = sounds, _chestCompletedClip = SoundBook.Unlock, _chestSendHomeClip = SoundBook.Whoosh,
            },
        };
    }
}
