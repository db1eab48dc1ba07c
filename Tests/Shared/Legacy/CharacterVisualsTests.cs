/*
 * Leads a figure through its characters and props and checks that a component meant to exist once
 * stays alone. Changes are made by direct calls, and the slots' children show what is worn.
 * Disposing demands an empty log.
 */
namespace Quandrel.Tests.Shared.Legacy;

using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

public sealed class CharacterVisualsTests : IDisposable
{
    private readonly World world = new();

    public void Dispose()
    {
        Assert.Empty(world.Log.Entries);
        world.Dispose();
    }

    [Fact]
    public void Every_figure_wears_the_prop_and_holds_the_hand_item()
    {
        var slot = new SceneObject("Slot");
        var figure = new CharacterVisuals { characterSlot = slot.Transform, pallette = CharacterSkins.All() };
        int updates = 0;
        CharacterVisuals.CharacterUpdated += () => updates++;
        Scenes.Active.Add(new SceneObject("Racer") { figure, slot });
        figure.SetNextProp();
        foreach (var character in figure.pallette.Characters)
        {
            // No frame passes in this loop, so the model before must be out of the slot as soon as
            // SetNextCharacter returns.
            Assert.Equal(character.model.Inert.Name, Assert.Single(slot.Children).Name);
            Assert.Equal(figure.pallette.PropsPlain[0].Inert.Name, Assert.Single(figure.propSlot!.Object.Children).Name);
            Assert.Single(figure.character!.FindDeep("Slot.R")!.Children);
            figure.SetNextCharacter();
        }

        // As many changes as there are characters lead back to index 0.
        Assert.Equal((0, figure.pallette.Characters.Length + 1), (figure.characterIndex, updates));
        // Prop 0 is on, so these calls reach the last one: with three props, 0, 1, 2. One more
        // call gives -1, which means no prop.
        for (int i = 1; i < figure.pallette.Props.Length; i++) figure.SetNextProp();
        figure.SetNextProp();
        Assert.Equal((-1, 0), (figure.propIndex, figure.propSlot!.Object.Children.Count));
        figure.RemoveRighHandItem();
        world.Step();
        Assert.Empty(figure.character!.FindDeep("Slot.R")!.Children);
    }

    [Fact]
    public void A_second_single_component_destroys_its_own_object()
    {
        SceneObject first = new("First") { new CurveOffset() }, second = new("Second") { new CurveOffset() };
        Scenes.Active.Add(first);
        Scenes.Active.Add(second);
        world.Step();
        Assert.Equal((false, true), (first.IsDestroyed, second.IsDestroyed));
        first.Destroy();
        world.Step();
        // The first clears Instance when it goes; otherwise a destroyed component would still be
        // found there.
        Assert.Null(CurveOffset.Instance);
    }
}
