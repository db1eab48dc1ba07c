namespace Quandrel.Sliding;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Slide;

/// <summary>Fast water beside the middle of the flume, marked by arrows: whoever steers through it gains on those who don't.</summary>
public sealed class Rapids : Component
{
    private const float First = 30, Apart = 42, Length = 13, Aside = 1.25f, HalfWide = 1, BeforeLake = 40;

    /// <summary>Units a second more than the leaf has by itself, how soon it has them, and how many of them it loses in a second.</summary>
    private const float Most = 7.5f, Soft = 8, Fade = 7;

    /// <summary>Degrees by which the lens widens for each unit of it.</summary>
    private const float Rush = 1.3f;

    private const float LastOfLens = 1, InSight = 24, Early = 9;

    /// <summary>How far down the flume each arrow lies, and its mesh, pressed onto the planks.</summary>
    private static readonly (float Way, MeshRecipe Look)[] Arrows = [.. Places().Select(static way => (way, new MeshRecipe("Flume Arrow", 90, () =>
        Flume.Way.Lay(Kit.Plate([new(-.7f, -.5f), new(0, .3f), new(.7f, -.5f), new(.7f, .25f), new(0, 1.1f), new(-.7f, .25f)], .02f).TurnX(90)
            .Ground().At(0, .12f, 0), way, SideAt(way) * Aside).Paint(Palette.Yellow).Glow(.8f))))];

    private RiderFeel feel = null!;
    private float more;
    private bool wasIn;

    public required SlidePlayerController Rider { get; init; }
    public required SoundSource Source { get; init; }

    /// <summary>He has found out what the arrows are for.</summary>
    public bool WasUsed { get; private set; }

    /// <summary>He has arrows before him, near enough to be seen.</summary>
    public bool AreInSight
    {
        get
        {
            float here = (float)Rider.follower.Percent * Flume.Way.Length, ahead = (First - here) % Apart;
            if (ahead < -Length) ahead += Apart;
            return ahead < InSight && here + ahead < Flume.Way.Length - BeforeLake;
        }
    }

    public static SceneObject Marks() => new("Rapids") { new RapidArrows { All = Arrows } };

    /// <summary>On which side the next fast water lies: -1 is left.</summary>
    public static int SideAt(float distance) => (int)((distance - First + Apart - Length) / Apart) * 5 % 7 % 2 == 0 ? 1 : -1;

    /// <summary>On which side of somebody there fast water lies or is about to: 0 where there is none.</summary>
    public static int SideBeside(float distance)
    {
        float along = (distance - First + Apart) % Apart;
        return distance < Flume.Way.Length - BeforeLake && (along < Length || along > Apart - Early) ? SideAt(distance) : 0;
    }

    protected override void OnStarted() => feel = Object.Require<RiderFeel>();

    protected override void OnUpdate()
    {
        bool isIn = Rider.active && feel.IsInFlume && IsIn((float)Rider.follower.Percent * Flume.Way.Length, Rider.Transform.LocalPosition.X);
        if (isIn && !wasIn) Source.Play(SoundBook.Whoosh);
        (wasIn, WasUsed) = (isIn, WasUsed || isIn);
        more = isIn ? more.Nearing(Most, Soft) : MathF.Max(0, more - Fade * Clock.Delta);
        Rider.follower.FollowSpeed = Rider.speed + more;
        if (Rider.active && (!Rider.flying || Rider.time < LastOfLens)) Rider.flyCamera.FieldOfView = FlumeScene.Lens + more * Rush;
    }

    private static IEnumerable<float> Places()
    {
        const float step = 2.6f;
        for (float from = First; from < Flume.Way.Length - BeforeLake; from += Apart)
            for (float along = step / 2; along < Length; along += step) yield return from + along;
    }

    private static bool IsIn(float distance, float aside)
    {
        float along = (distance - First) % Apart;
        return distance >= First && distance < Flume.Way.Length - BeforeLake && along < Length
            && MathF.Abs(aside - SideAt(distance) * Aside) < HalfWide;
    }
}
