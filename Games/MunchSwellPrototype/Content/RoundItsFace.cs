namespace Quandrel.MunchSwellPrototype;

using Quandrel.MunchSwell;
using Quandrel.Runtime;

/// <summary>Gives all that a storm has taken its place in the ring around it.</summary>
public sealed class RoundItsFace : Component
{
    /// <summary>So many can be told apart; the rest is in the thick of it.</summary>
    private const int Most = 42;

    private int number;

    public required MunchSwellCharacter Storm { get; init; }

    protected override void OnLateUpdate()
    {
        int seen = 0;
        foreach (var thing in Storm._suckPoint!.Object.Children)
        {
            if (thing.Get<Orbiting>() == null) thing.Add(new Orbiting { Storm = Storm, Number = number++ });
            if (++seen > Most && thing.Get<Eatable>() is { _renderer: { } look }) look.Opacity = 0;
        }
    }
}
