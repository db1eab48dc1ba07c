/*
 * Registers one scene for the untouched home and one for each section config. Each scene builds
 * the home template and adds a Tour, which does its work when it starts. Tour first sets the state
 * of every section, furnishes the open ones and moves the player onto the chosen section; only
 * then does it place a pet, since the pet's spot is measured from the player.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Application.Items;
using Quandrel.Application.Pets;
using Quandrel.Home.Grid;
using Quandrel.Home.Pets;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;

/// <summary>Every section of the home, furnished as it is sold, with the player on it. "New" is what somebody sees who has bought nothing.</summary>
public sealed class HomeTourContent : Content
{
    private const string Prefix = "Showroom/Home ";

    public override void Register()
    {
        Assets.RegisterScene(Prefix + "New", static () => Build(""));
        using var sections = Assets.LoadAll<GridSectionConfig>("GridSectionConfigs");
        foreach (var section in sections.Result) Assets.RegisterScene(Prefix + section.Id, () => Build(section.Id));
    }

    private static IEnumerable<SceneObject> Build(string id)
    {
        // As this is an iterator, the template is held until the last object has been handed out
        // or the enumeration is dropped.
        using var home = Assets.Load<SceneTemplate>("Home");
        foreach (var root in home.Result.Build()) yield return root;
        yield return new SceneObject("Tour") { new Tour { Section = id } };
    }

    private sealed class Tour : Component
    {
        public required string Section { get; init; }

        protected override void OnStarted()
        {
            var engine = Scenes.Find<GridEngine>()!;
            var sections = Assets.LoadAll<GridSectionConfig>("GridSectionConfigs").Result;
            foreach (var visual in Scenes.FindAll<GridSectionVisualBehaviour>())
            {
                // Needs a config for each visual in the scene: First throws where none is linked.
                var config = sections.First(visual.IsLinkedToSection);
                // Naming any section opens them all, not only the named one. Otherwise just those
                // that are always unlocked are open, and the rest are locked or hidden by their
                // requirements.
                bool isOpen = config.IsAlwaysUnlocked || Section.Length > 0, isForSale = config.AppearRequirementIds.Contains("start");
                visual.Setup(isOpen ? GridSectionState.Unlocked : isForSale ? GridSectionState.Locked : GridSectionState.Hidden,
                    new(new(engine._depositPointTemplate, 0, config, engine._sharedResourceParticles, engine._sharedResourceParticlesAttractor)));
                if (!isOpen) continue;
                foreach (var thing in config.PresetItems) Place(engine, thing);
                if (config.Id == Section) Stand(config);
            }

            var pets = Assets.LoadAll<PetConfig>(Quandrel.Application.Pets.PetsController.PET_CONFIG_KEY).Result;
            // No match gives -1 + 1 = 0, the first pet. The remainder below wraps round: with 4
            // pets, the section at index 3 gets pet 4 % 4 = 0. At least one pet config must exist.
            int place = sections.ToList().FindIndex(section => section.Id == Section) + 1;
            Scenes.Find<PetsEngine>()!.UpdateNavMesh();
            Scenes.Find<PetsEngine>()!.SpawnMainPet(
                pets[place % pets.Count], new(Scenes.Find<PlayerCharacterVisuals>()!.Transform.Position + new Vector3(-1, 0, -.3f)));
        }

        private static void Place(GridEngine engine, IGridSectionPresetItemConfig thing)
        {
            string id = thing.Id.Value.GetOrElse("");
            // Nobody waits for the item to be added, so the tour goes on before this has
            // necessarily finished.
            engine.AddItem(
                ShortGuid.New(), Assets.LoadAll<GridItemConfig>("GridItemConfig", id).Result[0], thing.Position, thing.Rotation,
                Assets.Load<ItemConfig>(id).Result._template, default)
                .Forget();
        }

        private static void Stand(GridSectionConfig config)
        {
            // Without a box the player stays put. The .5 turns cells into units: a box at 4, 2
            // with size 10 by 20 puts the player at x (4 + 5) * .5 = 4.5 and z (2 + 7) * .5 = 4.5.
            foreach (var cells in config.GridPositions.ToBoundingGridBox())
                Scenes.Find<PlayerCharacterVisuals>()!.Transform.Position = new Vector3(
                    cells.Position.X + cells.Size.X / 2f, 0, cells.Position.Z + cells.Size.Z * .35f) * .5f;
        }
    }
}
