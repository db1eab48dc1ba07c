namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A white edge that follows the finger, a flash along each cut, juice and a ring that rises with quick cuts; and slices float.</summary>
internal sealed class BladeFeel : Component
{
    private const float FlashSeconds = .18f, FlashWidth = .24f, Beyond = .6f, StreakSeconds = 1.4f,
        StickSeconds = .06f, StickPace = .1f;
    private const int MostSteps = 12;

    /// <summary>Blade and flash lie on the food, behind the faces of those who rattle about there.</summary>
    private const float Behind = .05f;

    private int fallen, streak;
    private float sinceCut;

    public required Dish Dish { get; init; }
    public required SliceManager Food { get; init; }
    public required Knife Knife { get; init; }
    public required SoundSource Source { get; init; }
    public required ImpulseSource Jolt { get; init; }

    private float Surface => Dish.Before - Behind;

    protected override void OnStarted()
    {
        Knife.Cut += Flash;
        Knife.Slipped += Clink;
    }

    protected override void OnDestroyed()
    {
        Knife.Cut -= Flash;
        Knife.Slipped -= Clink;
    }

    protected override void OnUpdate()
    {
        sinceCut += Clock.Delta;
        var trail = Object.Require<Trail>();
        if (Knife.IsDrawn && !trail.IsEmitting) trail.Clear();
        trail.IsEmitting = Knife.IsDrawn;
        if (Knife.IsDrawn) Transform.Position = At(Input.Pointer.Position, Surface);
        for (; fallen < Food.EatablePieces.Count; fallen++)
            Food.EatablePieces[fallen].Object.Add(new Floating { Bay = Dish.Bay, IsFlat = Dish.FromTop });
    }

    /// <summary>A pixel's place on the plane that lies so far before the middle of the food.</summary>
    private Vector3 At(Vector2 pixel, float before)
    {
        var ray = Stage.Current.ScreenRay(pixel);
        return ray.At(Vector3.Dot(Dish.Middle + Dish.Out * before - ray.Origin, Dish.Out) / Vector3.Dot(ray.Direction, Dish.Out));
    }

    /// <summary>For a blink, everything holds its breath.</summary>
    private static async Task Stick(CancellationToken ct)
    {
        using (Clock.Scale(StickPace, "A cut")) await Wait.Seconds(StickSeconds * StickPace, ct);
    }

    private void Clink()
    {
        Source.Pitch = 1;
        Source.Play(SoundBook.Tick);
    }

    private void Flash(Vector2 from, Vector2 to)
    {
        streak = sinceCut < StreakSeconds ? Math.Min(streak + 1, MostSteps) : 0;
        sinceCut = 0;
        Source.TuneTo(streak);
        Source.Play(SoundBook.Whoosh, .8f);
        Source.Play(SoundBook.Crunch, .7f);
        Jolt.Shake();
        Stick(DestroyToken).Forget();
        Vector3 start = At(from, Surface), way = At(to, Surface) - start, along = Vector3.Normalize(way);
        var look = Melon.Slash.Airy();
        var flash = new SceneObject("Slash", new Transform
        {
            LocalPosition = start - along * Beyond, LocalRotation = Angles3.Look(-Dish.Out, along),
            LocalScale = new(FlashWidth, way.Length() + Beyond * 2, .1f),
        })
        {
            look,
        };
        Object.Scene!.Add(flash);
        flash.Transform.TweenScaleX(0, FlashSeconds).Ease(Ease.InQuad).OnComplete(flash.Destroy);
    }
}
