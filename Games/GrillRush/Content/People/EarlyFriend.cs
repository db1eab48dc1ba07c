namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.Customers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// A friend who could not wait for the restaurant to open, and has brought his burger: he stands in line until a guest comes to his place, and hops
/// aside then.
/// </summary>
internal sealed class EarlyFriend : Component
{
    private const float HopHeight = .9f, HopSeconds = .5f, Near = .75f, PetSize = 1.15f;

    /// <summary>The head of the line stays free: the player's first way to the grill leads there.</summary>
    private const int FirstPlace = 1;

    private static readonly Vector3 Aside = new(5.2f, 0, -1.15f), ToUs = new(0, 180 + FloorPlan.CameraHeading, 0);

    private SceneObject? guests;

    public static SceneObject Build()
    {
        var line = new SceneObject("Early Friends", FloorPlan.LineHead);
        SceneObject[] friends = [Neighbour(8), Hungry(Pets.Fox), Neighbour(6), Hungry(Pets.Panda)];
        for (int i = 0; i < friends.Length; i++)
        {
            friends[i].Transform.LocalPosition = FloorPlan.LineStep * (FirstPlace + i);
            line.Add(friends[i]);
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
        Transform.TweenLocalJump(Transform.LocalPosition + Aside, HopHeight, HopSeconds, 3);
        Enabled = false;
    }

    private bool IsSomebodyNear(SceneObject guests)
    {
        foreach (var guest in guests.Children)
            if (guest.Get<CustomerBehaviour>() != null && Vector3.Distance(guest.Transform.Position, Transform.Position) < Near) return true;
        return false;
    }

    private static SceneObject Neighbour(int number)
    {
        var figure = Figure.Create(Guests.LookOf(number));
        figure.Add(new Animator(new StateTable().Add("Waiting", FigureClips.Idle), Moves.FullHands));
        figure.Find("Rig/Load")!.Add(Goods.Burger.Create());
        return Friend(figure, Tables.GuestHalf, 1);
    }

    private static SceneObject Hungry(PetKind kind)
    {
        var pet = Pet.Create(kind);
        Treats.GiveTo(pet);
        pet.Add(new ClipPlayer(PetClips.Happy) { PlaysAtOnce = true });
        return Friend(pet, Tables.PetHalf, PetSize);
    }

    private static SceneObject Friend(SceneObject look, float half, float size) => new("Friend", default, ToUs, size)
    {
        new EarlyFriend(), new ContactShade { Radius = .3f, Floor = 0 },
        new SceneObject("Stance") { new GivesView { Most = .5f }, new SeenWhole { Half = half }, look },
    };
}
