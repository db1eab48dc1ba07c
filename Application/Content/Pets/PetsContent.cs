/*
 * Registers a config and a figure for each pet, and the button that shows a pet in lists. Both
 * addresses of a pet come from the name of its kind, and the config refers to its figure by
 * address, so the two are joined only by that string.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Pets;
using Quandrel.Art;
using Quandrel.Runtime;
using Kinds = Quandrel.Art.Pets;

/// <summary>All pets. A pet's id is the address of its config; its figure stands under "Pets/" and the id.</summary>
public sealed class PetsContent : Content
{
    private const string Figures = "Pets/";

    /// <summary>How much larger a pet is on a screen; one with long ears less, to stay on its stand.</summary>
    private const float ScreenScale = 1.8f;

    public override void Register()
    {
        Add(Kinds.Dog, "Biscuit", "Buries everything he loves. Have you seen your left shoe?");
        Add(Kinds.Cat, "Duchess", "The house is hers. You may stay, if you dust.");
        Add(Kinds.Penguin, "Waddles", "Came for the ice cubes, stayed for the hugs.");
        Add(Kinds.Dragon, "Ember", "Only just hatched, and already makes perfect toast.");
        Add(Kinds.Unicorn, "Sundae", "Sneezes glitter. Very sorry about the carpet.");
        Add(Kinds.Fox, "Maple", "Clever enough to open the biscuit tin. Kind enough to share.");
        Add(Kinds.Panda, "Dumpling", "Has two hobbies. Both of them are lunch.");
        Add(Kinds.Bunny, "Clover", "Measures the garden every morning. In hops.");
        Add(Kinds.Turtle, "Sheldon", "Will be there in a minute. Or two. Start without him.");
        Add(Kinds.Owl, "Professor", "Knows everything, but only tells you after dark.");
        Assets.Register("PetSelectionButton", PetButton.Build);
    }

    /// <summary>
    /// The kind's name must be unique among the pets, as it serves as id and as address. The shown
    /// name and description are mere text and can change without touching either address.
    /// </summary>
    private static void Add(PetKind kind, string name, string description)
    {
        string id = kind.Name;
        Assets.Register(id, () => new PetConfig { _id = id, _template = new(Figures + id), _petName = name, _description = description },
            PetsController.PET_CONFIG_KEY);
        Assets.Register(Figures + id, () => Figure(kind));
    }

    /// <summary>
    /// Fit comes first because the scale needs the bounds it gives out. A pet half as tall as
    /// ModelSize would allow 2 and is held at 1.8; one at 0.8 of ModelSize gets 1 / 0.8 = 1.25.
    /// </summary>
    private static SceneObject Figure(PetKind kind)
    {
        var pet = Pet.Create(kind, name: kind.Name);
        ModelStand.Fit(pet, out var bounds);
        // Hands over a way to make a fresh figure, not this one. It must stay a lambda: calling
        // Figure here directly would recurse without end.
        pet.Add(new PetVisuals { _figure = () => Figure(kind) });
        pet.Add(new UIPetBehavior { _uiScale = MathF.Min(ScreenScale, ModelStand.ModelSize / bounds.Size.Y) });
        pet.Add(new Animator(PetClips.Moves));
        return pet;
    }
}
