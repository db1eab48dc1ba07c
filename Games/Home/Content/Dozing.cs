/*
 * Counts how long the pet has had its spot and sets the animator's Dozes sign once that exceeds
 * 2.5 seconds; losing the spot starts the count anew.
 */
namespace Quandrel.Home.Content;

using Quandrel.Home.Pets;
using Quandrel.Runtime;

/// <summary>Lets a pet fall asleep in its bed.</summary>
internal sealed class Dozing : Component
{
    public const string Sign = "Dozes";
    private const float Seconds = 2.5f;

    private float lying;

    public required PetBehaviour Pet { get; init; }
    public required Animator Moves { get; init; }

    protected override void OnUpdate()
    {
        lying = Pet.HasSpot ? lying + Clock.Delta : 0;
        Moves.Set(Sign, lying > Seconds);
    }
}
