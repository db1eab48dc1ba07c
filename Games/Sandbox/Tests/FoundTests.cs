/*
 * Loads the scene in a narrow upright view and finds five kinds one after another, checking that
 * each new chip lies between the left and right edges of the scroll view. The kinds found before
 * stay, so the row gets longer with each round.
 */
namespace Quandrel.Tests.Games.Sandbox;

using Quandrel.Runtime;
using SandBox;
using SandBox.Content;
using Xunit;

public sealed class FoundTests : IDisposable
{
    private readonly World world = new() { Random = new(1) };

    public void Dispose() => world.Dispose();

    [Fact]
    public void Each_new_kind_is_whole_in_the_row_of_what_was_found()
    {
        GameView.Resize(540, 960);
        new SandboxContent().Register();
        var loading = Scenes.Load(SandboxContent.SCENE);
        world.Step(5);
        Scenes.Active = loading.Result;
        var window = ((RectTransform)UIManager.Instance!.scrollContent.Object.GetInParents<ScrollView>()!.Transform).ScreenRect;
        for (int kind = 0; kind < 5; kind++)
        {
            GameManager.Instance!.blockInventory[kind] = 1;
            // The amount was written straight into the array, so the buttons have to be told; the
            // frames after it leave time for layout and scrolling.
            UIManager.Instance.UpdateAmounts();
            world.Step(5);
            var chip = ((RectTransform)UIManager.Instance.blockButtons[kind].Transform).ScreenRect;
            Assert.True(chip.X >= window.X && chip.Right <= window.Right, $"{chip} leaves {window}");
        }
    }
}
