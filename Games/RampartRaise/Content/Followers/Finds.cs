namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>
/// Who has nothing heavy to carry tidies by himself: he brings some trifle from the desk, before his chest where it hides nobody, and puts it away
/// when he is called.
/// </summary>
internal sealed class Finds : Component
{
    /// <summary>The state of his arms that goes with it.</summary>
    public const string Brings = "Brings";

    private const float Idles = .5f, Grows = .3f, Goes = .15f;

    private static readonly Vector3 BeforeChest = new(0, .5f, .5f);

    /// <summary>So that we can read it.</summary>
    private static readonly Vector3 Upright = new(-62, 180, 0);

    private static readonly (MeshRecipe Look, float Size, Rgba? Tint, Vector3 Angles)[] Kinds =
    [
        (Desk.PaperBall, .56f, null, default), (Desk.Brick, 1.1f, Palette.Red, default), (Desk.Test, .27f, null, Upright),
        (Desk.Eraser, .52f, null, default), (Desk.Brick, 1.1f, Palette.Mint, default), (Desk.PaperBall, .5f, null, default),
        (Desk.Brick, 1.1f, Palette.Yellow, default),
    ];

    private SceneObject? find;
    private float size, idleFor;
    private bool isShown;

    public required Follower Who { get; init; }

    /// <summary>Which of all trifles it is.</summary>
    public required int Number { get; init; }

    /// <summary>He likes to be of use.</summary>
    public bool IsBusy { get; set; }

    protected override void OnStarted()
    {
        var (look, full, tint, angles) = Kinds[Number % Kinds.Length];
        (size, find) = (full, new("Find", BeforeChest, angles, 0) { look.Airy(tint) });
        find.SetActive(false);
        Object.Add(find);
    }

    protected override void OnUpdate()
    {
        bool isTidy = FollowersEngine.Exists(out var engine) && !engine.JoystickMode && Crowd.IsTidy(engine);
        idleFor = Who.Busy || isTidy || !IsBusy ? 0 : idleFor + Clock.Delta;
        bool isFree = idleFor > Idles;
        if (isFree == isShown) return;
        isShown = isFree;
        Who._animator.Set(Brings, isShown);
        find!.Transform.KillTweens();
        if (isShown)
        {
            find.SetActive(true);
            find.Transform.TweenScale(size, Grows).Ease(Ease.OutBack);
        }
        else find.Transform.TweenScale(0, Goes).OnComplete(() => find.SetActive(false));
    }
}
