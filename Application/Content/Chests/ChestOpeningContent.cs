/*
 * Builds the screen that plays the opening and the leaving of a chest, for each of three kinds.
 * Build puts all three on one stage, switched off, and hands the animator to ChestPurchaseUIRoot.
 * The animator rests in Wait until ChestType names a kind, plays that kind's Opening, and goes on
 * to its Leave when HideChest names it. Leave takes up chest, glow and stars where Opening let go,
 * so the last values of the one and the first of the other must change together.
 */
namespace Quandrel.Application.Content;

using System.Numerics;
using Quandrel.Application.Shop;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The opening of a chest: it lands, it cannot wait, it holds its breath, and bursts open in a flood of light.</summary>
public sealed class ChestOpeningContent : Content
{
    /// <summary>In seconds; the sound of the opening keeps the same time.</summary>
    private const float Playing = 2.33f, Lands = 0.28f, Bursts = 1.2f, Leaving = 0.5f;

    /// <summary>
    /// The glow at the end of Opening and at the start of Leave; one number for both keeps the
    /// light from jumping.
    /// </summary>
    private const float GlowLeft = 0.3f;

    private const float Height = -330;

    /// <summary>By type of the chest.</summary>
    private static readonly (ChestKind Kind, string Name)[] Kinds =
        [(Chests.Common, "Common"), (Chests.Epic, "Epic"), (Chests.Legendary, "Legendary")];

    /// <summary>Where the stars come to rest, from the chest's mouth.</summary>
    private static readonly Vector3[] Stars =
        [new(-400, 640, 0), new(390, 370, 0), new(-190, 560, 0), new(210, 590, 0), new(140, 380, 0), new(440, 150, 0), new(0, 720, 0)];

    /// <summary>The ground gives way under the chest when it lands, and again when it bursts open.</summary>
    private static readonly (float, Vector3)[] Shaken =
    [
        (0, At(0)), (Lands / Playing, At(0)), (Lands / Playing + 0.02f, At(-34)), (Lands / Playing + 0.05f, At(14)), (Lands / Playing + 0.08f, At(0)),
        (Bursts / Playing, At(0)), (Bursts / Playing + 0.02f, At(44)), (Bursts / Playing + 0.05f, At(-22)), (Bursts / Playing + 0.09f, At(0)),
    ];

    /// <summary>
    /// Has to stay below Kinds, Stars and Shaken: static fields are set in the order of the text,
    /// and Table needs all three.
    /// </summary>
    private static readonly StateTable States = Table();

    public override void Register() => Assets.Register("Application/ChestPurchaseUI", Build);

    private static StateTable Table()
    {
        var states = new StateTable().Add("Wait");
        // The place in Kinds is the number of the type. HideChest counts from one, so 0 sends no
        // chest away: Epic opens at ChestType 1 and leaves at HideChest 2.
        for (int i = 0; i < Kinds.Length; i++)
        {
            string name = Kinds[i].Name;
            states.Add(name, Opening(name)).Add(name + " Leaves", Leave(name));
            states.Go("Wait", name, When.Is("ChestType", i)).Go(name, name + " Leaves", When.Is("HideChest", i + 1));
        }

        return states;
    }

    private static Clip Opening(string name)
    {
        // 1.2 / 2.33 = 0.515: key times are fractions of the clip, whereas ChestMoves.Burst takes
        // seconds. The glow begins 0.1 earlier, some 0.23 s, about as long as the chest holds its
        // breath.
        const float burst = Bursts / Playing;
        var clip = new Clip(name, Playing)
            .Switch(name + "Hop", (0, true)).Switch("Sparks", (0, false), (burst, true))
            .Pose(ChestMoves.PartsOf(name), static (chest, t) => ChestMoves.Burst(chest, t, Lands, Bursts))
            .Move("Stage", Shaken)
            .Number<CanvasGroup>("Beams", Fade, [(0, 0), (burst - 0.01f, 0), (burst + 0.06f, 1)])
            .Number<CanvasGroup>("Glow", Fade, [(0, 0), (burst - 0.1f, 0), (burst, 1), (burst + 0.2f, 0.35f), (1, GlowLeft)])
            .Number<CanvasGroup>("Flash", Fade, [(0, 0), (burst - 0.01f, 0), (burst + 0.015f, 0.8f), (burst + 0.12f, 0)], Ease.OutQuad);
        for (int i = 0; i < Stars.Length; i++)
        {
            // Each star starts 0.01 after the one before, the last at 0.575, and flies for 0.2. It
            // shoots 6 % past its place and a fifth past its size, then settles until the clip
            // ends.
            float from = burst + 0.01f * i, there = from + 0.2f;
            clip.Move($"Star{i}", [(0, Vector3.Zero), (from, Vector3.Zero), (there, Stars[i] * 1.06f), (1, Stars[i])], Ease.OutQuad);
            clip.Scale($"Star{i}", [(0, 0), (from, 0), (there, StarSize(i) * 1.2f), (1, StarSize(i))], Ease.OutQuad);
            clip.Turn($"Star{i}", [(0, Vector3.Zero), (from, Vector3.Zero), (1, StarTurn(i))], Ease.OutQuad);
        }

        return clip;
    }

    /// <summary>All of it rushes towards the player and makes way for the reward.</summary>
    private static Clip Leave(string name)
    {
        // The chest's time goes on from Playing, so the lid is where Opening left it. The stage
        // draws back to 0.92 before it rushes on, and fades from 0.55; the ground follows at 0.7,
        // when the flash is brightest.
        var clip = new Clip(name + " Leaves", Leaving)
            .Switch(name + "Hop", (0, true))
            .Pose(ChestMoves.PartsOf(name), static (chest, t) => ChestMoves.Burst(chest, Playing + t, Lands, Bursts))
            .Scale("Stage", [(0, 1), (0.3f, 0.92f), (1, 2.6f)], Ease.InQuad)
            .Number<CanvasGroup>("Stage", Fade, [(0, 1), (0.55f, 1), (1, 0)])
            .Number<CanvasGroup>("Beams", Fade, [(0, 1), (1, 1)])
            .Number<CanvasGroup>("Glow", Fade, [(0, GlowLeft), (1, 1)])
            .Number<CanvasGroup>("Flash", Fade, [(0, 0), (0.4f, 0), (0.7f, 0.8f), (1, 0)])
            .Number<CanvasGroup>("Ground", Fade, [(0, 1), (0.7f, 1), (1, 0)]);
        // Equal keys hold the stars where Opening put them, while the stage that carries them
        // grows.
        for (int i = 0; i < Stars.Length; i++)
            clip.Move($"Star{i}", [(0, Stars[i]), (1, Stars[i])])
                .Scale($"Star{i}", [(0, StarSize(i)), (1, StarSize(i))])
                .Turn($"Star{i}", [(0, StarTurn(i)), (1, StarTurn(i))]);
        return clip;
    }

    private static float StarSize(int i) => i % 2 == 0 ? 1 : 0.7f;

    private static Vector3 StarTurn(int i) => new(0, 0, i % 2 == 0 ? 200 : -160);

    /// <summary>
    /// A move sets the whole position, so the stage's resting height has to be in it: At(-34) is
    /// -364.
    /// </summary>
    private static Vector3 At(float shift) => new(0, Height + shift, 0);

    private static void Fade(CanvasGroup group, float alpha) => group.Alpha = alpha;

    private static SceneObject Build()
    {
        var stage = new SceneObject("Stage", RectTransform.At(Anchor.Centre, 0, Height, 0, 0)) { new CanvasGroup() };
        stage.Add(new SceneObject("Beams", RectTransform.At(Anchor.Centre, 0, ChestStage.Mouth, 2400, 2400))
        {
            new CanvasGroup { Alpha = 0 }, new RaysFace { Count = 9, Light = 1, Near = new(196, 160, 255, 210), TurnsPerSecond = -0.05f },
        });
        stage.Add(ChestStage.Carpet());
        var chests = Array.ConvertAll(Kinds, static one => ChestStage.Chest(one.Kind, one.Name));
        // A loop of its own, so that all shadows come before the friends, and the chests after
        // them.
        foreach (var chest in chests) stage.Add(ChestStage.Shadow(chest));
        stage.Add(ChestStage.Friends());
        foreach (var chest in chests)
        {
            chest.SetActive(false);
            stage.Add(chest);
        }

        // Hung at the chest's mouth, so that zero in a star's track is the mouth.
        var mouth = new SceneObject("Mouth", RectTransform.At(Anchor.Centre, 0, ChestStage.Mouth, 0, 0))
        {
            new SceneObject("Glow", RectTransform.At(Anchor.Centre, 0, 0, 1000, 1000))
            {
                new CanvasGroup { Alpha = 0 }, new GlowFace { Colour = new(255, 208, 92, 255) },
            },
            new SceneObject("Sparks", RectTransform.At(Anchor.Centre, 0, 0, 0, 0), active: false)
            {
                new SparksFace { Burst = 130, Speed = 2300, Size = 34 },
            },
        };
        for (int i = 0; i < Stars.Length; i++)
            mouth.Add(new SceneObject($"Star{i}", RectTransform.At(Anchor.Centre, 0, 0, 130, 130)) { new Image { Sprite = "Star" } });
        stage.Add(mouth);

        var animator = new Animator(States);
        // Zero is the common chest, and would start it at once.
        animator.Set(ChestPurchaseUIRoot.ANIM_CHEST_TYPE, -1);       // none, until the screen runs and says which
        var sounds = new SoundGeneratorBehaviour();
        var root = new ChestPurchaseUIRoot { _animator = animator, _soundGenerator = sounds, _chestOpenClip = SoundBook.ChestOpening };
        // The flash stands beside the stage, not in it, so it is neither shaken nor scaled along.
        var screen = ScreenParts.Display("ChestPurchaseUI", root, CanvasBand.Screen, ChestStage.Ground(Height + ChestStage.Mouth), stage,
            new SceneObject("Flash", RectTransform.Fill()) { new CanvasGroup { Alpha = 0 }, new Image { Colour = Rgba.White } },
            new SceneObject("Sounds") { sounds });
        screen.Add(animator);
        return screen;
    }
}
