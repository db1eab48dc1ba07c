namespace Quandrel.MunchSwell;

using Quandrel.Runtime;

/// <summary>What touches it is food, if it is small enough.</summary>
public sealed class Mouth : Component, ITriggerEnter
{
    public required MunchSwellCharacter Eater { get; init; }

    public void OnTriggerEnter(Collider other)
    {
        if (other.Object.TryGet<Eatable>(out var food) && food.IsAlive) Eater.Touch(food);
    }
}
