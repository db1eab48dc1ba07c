namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>Who has nothing heavy to carry tidies by himself: he holds up some trifle from the desk, and puts it away when he is called.</summary>
internal sealed class Finds : Component
{
    /// <summary>The state of his arms that goes with it.</summary>
    public const string Shows = "Shows";

    private const float Idles = .5f, Grows = .3f, Goes = .15f;

    /// <summary>Held above his cap.</summary>
    private const float Overhead = 1.9f;

    /// <summary>So far beside and before somebody.</summary>
    private const float Wide = .9f, Deep = 2.6f;

    private static readonly (MeshRecipe Look, float Size, Rgba? Tint)[] Kinds =
    [
        (Desk.PaperBall, .62f, null), (Desk.Eraser, .62f, null), (Desk.Test, .42f, null), (Desk.Pencil, .42f, Palette.Yellow),
        (Desk.PaperBall, .55f, null), (Desk.Test, .38f, null), (Desk.Pencil, .38f, Palette.Red),
    ];

    private SceneObject? find;
    private float size, idleFor;
    private bool isShown;

    public required Follower Who { get; init; }

    /// <summary>Which of all trifles it is.</summary>
    public required int Number { get; init; }

    protected override void OnStarted()
    {
        var (look, full, tint) = Kinds[Number % Kinds.Length];
        (size, find) = (full, new("Find", new Vector3(0, Overhead, 0), new(0, Number * 50 % 60 - 30, 0), 0) { look.Drawn(tint) });
        find.SetActive(false);
        Object.Add(find);
    }

    /// <summary>Above his cap it would be seen before the shredder's face, or before that of whom he follows.</summary>
    private bool HidesSomebody(FollowersEngine engine) => IsBefore(Shredder.Place, Shredder.HalfFace)
        || (engine.JoystickMode && engine.PlayerTransform is { } leader && IsBefore(leader.Position, Wide));

    private bool IsBefore(Vector3 place, float wide)
    {
        var off = Transform.Position - place;
        return MathF.Abs(off.X) < wide && off.Z is > -Deep and < 0;
    }

    protected override void OnUpdate()
    {
        bool isTidy = !FollowersEngine.Exists(out var engine)
            || engine.Liftables.Count == 0 && engine._availableFollowers.Count == engine._followers.Count;
        idleFor = Who.Busy || isTidy || HidesSomebody(engine!) ? 0 : idleFor + Clock.Delta;
        bool isFree = idleFor > Idles;
        if (isFree == isShown) return;
        isShown = isFree;
        Who._animator.Set(Shows, isShown);
        find!.Transform.KillTweens();
        if (isShown)
        {
            find.SetActive(true);
            find.Transform.TweenScale(size, Grows).Ease(Ease.OutBack);
        }
        else find.Transform.TweenScale(0, Goes).OnComplete(() => find.SetActive(false));
    }
}
