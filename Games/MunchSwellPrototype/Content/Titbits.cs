namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.MunchSwell;
using Quandrel.Runtime;

/// <summary>Before his first step some of what lies nearest hops into his mouth by itself: one sees who eats here, and what.</summary>
internal sealed class Titbits : Component
{
    private const int Most = 3;
    private const float First = .35f, Between = 1.5f, HopSeconds = .4f, Height = .5f, Step = .05f;

    private float next;
    private int count;
    private Vector3 start;

    public required MunchSwellCharacter Eater { get; init; }

    protected override void OnStarted() => (next, start) = (Clock.Time + First, Transform.Position);

    protected override void OnUpdate()
    {
        if (Clock.Time < next) return;
        next = Clock.Time + Between;
        if (count++ == Most || Eater.Level > 1 || Vector3.Distance(Transform.Position, start) > Step)
        {
            Enabled = false;
            return;
        }

        var food = Scenes.FindAll<Eatable>().FindAll(food => food.IsAlive && food.GrowthValue <= Eater.EatCapacity)
            .MinBy(food => Vector3.DistanceSquared(food.Transform.Position, start));
        if (food == null || food.Get<Collider>() is not { } skin) return;
        skin.Enabled = false;       // or it would be bitten on its way
        food.Transform.TweenJump(Eater._eatPoint.Position, Height * Eater._head.LocalScale.X, HopSeconds).Ease(Ease.Linear)
            .OnComplete(() => Eater.Touch(food));
    }
}
