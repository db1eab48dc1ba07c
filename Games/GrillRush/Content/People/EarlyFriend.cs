namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.Customers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// A friend who could not wait for the restaurant to open, and has brought his burger: he stands in line until a guest comes to his place, and goes
/// home then.
/// </summary>
internal sealed class EarlyFriend : Component
{
    private const float GoesIn = .3f, Near = .75f;

    /// <summary>The head of the line stays free: the player's first way to the grill leads there.</summary>
    private const int FirstPlace = 1;

    private SceneObject? guests;

    public static SceneObject Build()
    {
        var line = new SceneObject("Early Friends", FloorPlan.LineHead);
        SceneObject[] friends =
        [
            BurgerFriends.Neighbour(8, PlaceOf(0)), BurgerFriends.Hungry(Pets.Fox, PlaceOf(1)), BurgerFriends.Neighbour(6, PlaceOf(2)),
            BurgerFriends.Hungry(Pets.Panda, PlaceOf(3)),
        ];
        foreach (var friend in friends)
        {
            friend.Add(new EarlyFriend());
            line.Add(friend);
        }

        return line;
    }

    protected override void OnStarted()
    {
        if (Scenes.Find<CustomerEngine>() is { } engine) guests = engine.Object;
    }

    protected override void OnUpdate()
    {
        if (guests == null || !IsSomebodyNear(guests)) return;
        Transform.TweenScale(0, GoesIn).Ease(Ease.InBack).OnComplete(Object.Destroy);
        Enabled = false;
    }

    private bool IsSomebodyNear(SceneObject guests)
    {
        foreach (var guest in guests.Children)
            if (guest.Get<CustomerBehaviour>() != null && Vector3.Distance(guest.Transform.Position, Transform.Position) < Near) return true;
        return false;
    }

    private static Vector3 PlaceOf(int friend) => FloorPlan.LineStep * (FirstPlace + friend);
}
