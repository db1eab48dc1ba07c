namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell;
using Quandrel.Runtime;

/// <summary>
/// Nobody passes through what he can't swallow: it holds him off, and he hears why. Whom several things hold at once, as he has grown between them,
/// squeezes through after a moment.
/// </summary>
public sealed class Solidity : Component
{
    private const float Core = .34f, Patience = 2.2f, Rise = 70, Seconds = 1, HeldSeconds = .5f, SqueezeSeconds = .8f, FeltSeconds = .6f;

    /// <summary>What is hardly farther away than what he touches shuts him in, too.</summary>
    private const float Beside = 1.2f, Around = 1.6f;

    private readonly Collider[] near = new Collider[96];

    /// <summary>When each of them touched him last: he is thrown from one to the next, and rarely touches two at once.</summary>
    private readonly Dictionary<Eatable, float> touched = [];

    private float nextWord, heldFor;
    private SceneObject? word;

    public required MunchSwellCharacter Eater { get; init; }

    protected override void OnStarted()
    {
        Eater.Refused += _ => Say();
        Eater.Grew += () =>
        {
            if (word != null) word.Destroy();       // he has been given the answer
            nextWord = Clock.Time + Patience;
        };
    }

    protected override void OnLateUpdate()
    {
        float core = Core * Eater._head.LocalScale.X;
        var from = Eater.Transform.Position;
        var place = from;
        float firmness = 1 - Math.Clamp((heldFor - HeldSeconds) / SqueezeSeconds, 0, 1);
        int count = Physics.OverlapSphere(place + Vector3.UnitY * core, core * Around, near, triggers: true);
        foreach (var collider in near.AsSpan(0, count))
            if (collider.Object.TryGet<Eatable>(out var thing) && thing.IsAlive && thing.GrowthValue > Eater.EatCapacity)
            {
                place = KeepOut(place, collider.Bounds, core, firmness, out bool isTouching);
                if (isTouching) touched[thing] = Clock.Time;
            }

        foreach (var (thing, time) in touched)
            if (Clock.Time - time > FeltSeconds) touched.Remove(thing);
        bool isShutIn = touched.Count > (heldFor > HeldSeconds ? 0 : 1);       // once he squeezes, he gets through; nothing throws him out
        heldFor = Math.Clamp(heldFor + (isShutIn ? Clock.Delta : -Clock.Delta), 0, HeldSeconds + SqueezeSeconds);
        if (place != from) Eater.Transform.Position = place;
    }

    /// <summary>The nearest place beside a thing that stands upright.</summary>
    private static Vector3 KeepOut(Vector3 place, in (Vector3 Min, Vector3 Max) thing, float core, float firmness, out bool isTouching)
    {
        var middle = (thing.Min + thing.Max) / 2;
        var size = thing.Max - thing.Min;
        float half = MathF.Min(size.X, size.Z) / 2;
        var way = (place - middle) with { Y = 0 };
        float far = way.Length(), least = half + core;
        isTouching = far < least * Beside;
        least *= firmness;
        return far >= least || far < .001f ? place : place + way * ((least - far) / far);
    }

    private void Say()
    {
        if (Clock.Time < nextWord) return;
        nextWord = Clock.Time + Patience;
        Label text = new("Too big!", Theme.Floating(72, Theme.Way));
        var shown = new SceneObject("Too Big", RectTransform.At(Anchor.Centre, 0, 60, 400, 90)) { text };
        Eater._eatenTextParent.Add(word = shown);
        var rect = (RectTransform)shown.Transform;
        rect.TweenAnchoredY(rect.AnchoredPosition.Y + Rise, Seconds).OnComplete(shown.Destroy);
        text.TweenFade(0, Seconds / 2).Delay(Seconds / 2);
    }
}
