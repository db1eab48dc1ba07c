/*
 * Checks that the undisturbed view of the scene waits for the player's finger: the task stays open
 * for as long as he presses and completes after he lets go.
 */
namespace Quandrel.Tests.Application.Highlight;

using Quandrel.Application.Highlight;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Platform;
using Xunit;

public sealed class DaylightTests
{
    [Fact]
    public void No_lesson_darkens_the_picture_while_the_player_has_his_finger_on_it()
    {
        using var services = new PlayerServices();
        var light = services.Get<IUIBlockerController>().Enjoy(static () => false, default);
        Input.Hands.Press(GameView.Size / 2);
        // These steps outnumber the ones after the release, so it is the held finger that keeps
        // the task open, not a lack of time.
        services.World.Step(60 * 8);
        Assert.False(light.IsCompleted);
        Input.Hands.Release();
        services.World.Step(60 * 5);
        Assert.True(light.IsCompletedSuccessfully);
    }
}
