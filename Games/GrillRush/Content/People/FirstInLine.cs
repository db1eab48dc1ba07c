/*
 * Puts pets with treats where the line begins and sends them off once a customer is at its front.
 * Build hangs one child per pet under the object that carries this component. OnUpdate polls the
 * customer engine, moves those same children and then switches itself off.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.Customers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Who could not wait for the restaurant to open, and has brought a burger: pets that stand in line until the first guest does, and hop aside then.
/// </summary>
internal sealed class FirstInLine : Component
{
    private const float HopHeight = .9f, HopSeconds = .5f, Later = .12f, Size = 1.15f, Apart = 1.05f, First = 1.9f;

    private static readonly PetKind[] Kinds = [Pets.Fox, Pets.Panda, Pets.Dog];

    private static readonly Vector3 Aside = new(5.2f, 0, -1.15f), ToUs = new(0, 180 + FloorPlan.CameraHeading, 0);

    private CustomerEngine? guests;

    public static SceneObject Build()
    {
        var line = new SceneObject("First In Line", FloorPlan.LineHead) { new FirstInLine() };
        for (int i = 0; i < Kinds.Length; i++)
        {
            var pet = Pet.Create(Kinds[i]);
            Treats.GiveTo(pet);
            pet.Add(new ClipPlayer(PetClips.Happy) { PlaysAtOnce = true });
            // Spaced 1.05 apart from 1.9, the three stand at 1.9, 2.95 and 4 along the holder's X
            // axis.
            line.Add(new SceneObject("Hungry", new Vector3(First + i * Apart, 0, 0), ToUs, Size)
            {
                new ContactShade { Radius = .3f, Floor = 0 }, new SceneObject("Stance") { new GivesView { Most = .5f }, new SeenWhole { Half = Tables.PetHalf }, pet },
            });
        }

        return line;
    }

    protected override void OnStarted() => guests = Scenes.Find<CustomerEngine>();

    protected override void OnUpdate()
    {
        if (guests == null || !guests.CustomerAtFrontOfLine.HasValue) return;
        for (int i = 0; i < Object.Children.Count; i++)
        {
            var pet = Object.Children[i].Transform;
            // The delays are 0, 0.12 and 0.24 seconds, so they leave one after another.
            pet.TweenLocalJump(pet.LocalPosition + Aside, HopHeight, HopSeconds, 3).Delay(i * Later);
        }

        // Runs once: on the next frame the jumps would otherwise start again from places already
        // shifted.
        Enabled = false;
    }
}
