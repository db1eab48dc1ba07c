/*
 * Builds every pet template found under "Pets/" in a world of its own, sets it up for the UI and
 * measures how high its meshes reach, so a newly registered pet is covered without a change here.
 */
namespace Quandrel.Tests.Application.Pets;

using Quandrel.Application.Content;
using Quandrel.Application.Pets;
using Quandrel.Runtime;
using Xunit;

public sealed class PetSizeTests
{
    /// <summary>A rabbit whose ears stood behind the ribbon over it looked cut.</summary>
    [Fact]
    public void Each_pet_fits_its_stand_with_its_ears()
    {
        using var world = new World();
        Content.RegisterAll(typeof(PetsContent).Assembly);
        foreach (string address in Assets.GetAddresses().Where(static address => address.StartsWith("Pets/", StringComparison.Ordinal)).ToList())
        {
            using var template = Assets.Load<Template>(address);
            var pet = template.Result.Create(Scenes.Active);
            pet.Require<UIPetBehavior>().SetupForUIWithUIScaleAndOffset();
            // Inactive parts count too, so a part that is hidden at first cannot stick out later.
            // Pets from earlier rounds do not disturb the result, as only this pet's children are
            // measured.
            float top = pet.GetAllInChildren<MeshRenderer>(includeInactive: true).Max(static part => part.Bounds.Max.Y);
            Assert.InRange(top, ModelStand.ModelSize * .6f, ModelStand.ModelSize + .01f);
        }
    }
}
