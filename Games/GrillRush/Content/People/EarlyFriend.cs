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
    private const float GoesIn = .3f, Near = .75f, PetSize = 1.15f;

    /// <summary>The head of the line stays free: the player's first way to the grill leads there.</summary>
    private const int FirstPlace = 1;

    private static readonly Vector3 ToUs = new(0, 180 + FloorPlan.CameraHeading, 0);

    private SceneObject? guests;

    public static SceneObject Build()
    {
        var line = new SceneObject("Early Friends", FloorPlan.LineHead);
        SceneObject[] friends = [Neighbour(8, PlaceOf(0)), Hungry(Pets.Fox, PlaceOf(1)), Neighbour(6, PlaceOf(2)), Hungry(Pets.Panda, PlaceOf(3))];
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

    /// <summary>Stands there with his burger.</summary>
    public static SceneObject Neighbour(int number, Vector3 place)
    {
        var figure = Figure.Create(Guests.LookOf(number));
        figure.Add(new Animator(new StateTable().Add("Waiting", FigureClips.Idle), Moves.FullHands));
        figure.Find("Rig/Load")!.Add(Goods.Burger.Create());
        return Friend(figure, place, Tables.GuestHalf, 1);
    }

    /// <summary>Sits before a burger.</summary>
    public static SceneObject Hungry(PetKind kind, Vector3 place)
    {
        var pet = Pet.Create(kind);
        Treats.GiveTo(pet);
        pet.Add(new ClipPlayer(PetClips.Happy) { PlaysAtOnce = true });
        return Friend(pet, place, Tables.PetHalf, PetSize);
    }

    private static SceneObject Friend(SceneObject look, Vector3 place, float half, float size) => new("Friend", place, ToUs, size)
    {
        new ContactShade { Radius = .3f, Floor = 0 },
        new SceneObject("Stance") { new GivesView { Most = .5f }, new SeenWhole { Half = half }, look },
    };
}
