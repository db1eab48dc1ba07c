/*
 * Turns fingers, mouse, key and wheel into input through Hand.Hands and reads Gestures after a
 * step. A twist of 0 and a pinch of 1 mean that nothing changed.
 */
namespace Quandrel.Tests.Runtime.Input;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;
using Hand = Quandrel.Runtime.Input;

public sealed class GestureTests : IDisposable
{
    private readonly World world = new();

    public GestureTests() => GameView.Resize(1080, 1920);

    public void Dispose() => world.Dispose();

    [Fact]
    public void TwoFingersAndMouseAndKeysTurnTheView()
    {
        Hand.Hands.Press(new(500, 500), 0);
        Hand.Hands.Press(new(700, 500), 1);
        world.Step(2);
        Assert.Equal((0, 1), (Gestures.Twist, Gestures.Pinch));
        // The line between the fingers goes from (200, 0) to (0, -400): a quarter turn, and 400 /
        // 200 = 2 for the pinch.
        Hand.Hands.Move(new(500, 100), 1);      // from the right of the other finger to below it, twice as far away
        world.Step();
        Assert.Equal(90, Gestures.Twist, .01f);
        Assert.Equal(2, Gestures.Pinch, .001f);
        Hand.Hands.LetGo();
        world.Step(2);
        Assert.Equal((0, 1), (Gestures.Twist, Gestures.Pinch));

        Hand.Hands.Secondary = true;
        // With the secondary button, 540 pixels, half of the view's width of 1080, make 90
        // degrees.
        Hand.Hands.Move(new(500 + 540, 500));
        world.Step();
        Assert.Equal(90, Gestures.Twist, .01f);
        Hand.Hands.Secondary = false;
        Hand.Hands.Hold(Key.Z);
        Hand.Hands.Wheel = -1;
        world.Step();
        Assert.True(Gestures.Twist < 0 && Gestures.Pinch < 1);
    }
}
