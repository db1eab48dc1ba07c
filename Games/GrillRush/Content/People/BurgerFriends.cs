/*
 * Builds the figures that EarlyFriend puts in line before the restaurant. Neighbour and Hungry
 * each prepare a look with its burger and its clip, and Friend then gives it a place, a size, a
 * shade and a turn towards the camera.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Neighbours and pets who have a burger already. They are only to be seen.</summary>
internal static class BurgerFriends
{
    private const float PetSize = 1.15f;

    /// <summary>
    /// Half a turn from the camera's own heading: were that 30 degrees, they would face 210.
    /// </summary>
    private static readonly Vector3 ToUs = new(0, 180 + FloorPlan.CameraHeading, 0);

    /// <summary>Stands there with his burger.</summary>
    public static SceneObject Neighbour(int number, Vector3 place)
    {
        var figure = Figure.Create(Guests.LookOf(number));
        figure.Add(new Animator(new StateTable().Add("Waiting", FigureClips.Idle), Moves.FullHands));
        // Hung on the rig's Load, the burger follows the figure's arms. A rig without that path
        // would throw here.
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

    /// <summary>
    /// The look hangs in an inner object, while EarlyFriend sits on the outer one and measures from
    /// there how near a guest is.
    /// </summary>
    private static SceneObject Friend(SceneObject look, Vector3 place, float half, float size) => new("Friend", place, ToUs, size)
    {
        new ContactShade { Radius = .3f, Floor = 0 },
        new SceneObject("Stance") { new GivesView { Most = .5f }, new SeenWhole { Half = half }, look },
    };
}
