/*
 * Walks a character up to seats and beds in a Yard and checks how it takes, keeps and gives up its
 * place. Keys are held and lifted for fixed numbers of frames, so the distances follow from the
 * walking speed of about 5 units a second. What happens is read from the indicator of the
 * interaction point, the pose of the animator and the player's current interaction point.
 */
namespace Quandrel.Tests.Shared.PlayerCharacter;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;
using Xunit;

public sealed class RestingTests
{
    /// <summary>
    /// The height of 0.46 is the top of the box that the first test puts beneath the seat.
    /// </summary>
    private static readonly Vector3 Place = new(0, 0.46f, 4);

    [Theory]
    [InlineData(false, "Sit")]
    [InlineData(true, "Lie")]
    public void Letting_go_at_a_seat_takes_it_exactly(bool isBed, string pose)
    {
        var seat = isBed ? PlayerCharacterParts.Mattress(Place, 200) : PlayerCharacterParts.Seat(Place, 200);
        using var yard = new Yard(things: [seat, Yard.Box(new(-0.24f, 0, 3.76f), new(0.24f, 0.46f, 4.24f))]);
        var sign = seat.Get<CharacterInterActionPoint>()!._indicator;
        Assert.False(sign.IsActive);
        yard.Hold(Key.W, 60);
        Assert.True(sign.IsActive);
        // Lifting the key is what makes the character sit; the 40 frames leave it time to arrive
        // before its place is measured.
        yard.LetGo(Key.W, 40);
        // Each of the 100 frames is measured, so a pose that drifts or shakes fails even if it
        // ends in the right place.
        for (int i = 0; i < 100; i++)
        {
            yard.Step(1);
            Assert.True(Vector3.Distance(Place, yard.Character.Position) < 0.0005f, $"{yard.Character.Position}");
        }

        Assert.Equal(200, yard.Character.Angles.Y, 0.01f);
        Assert.Equal(pose, yard.Animator.StateOf());
        Assert.False(sign.IsActive);
        Assert.True(yard.Player.CurrentInteractionPoint.CurrentValue.Is(seat.Get<CharacterInterActionPoint>()));

        // Another skin takes the same pose, and whoever builds meanwhile leaves the character where it is.
        yard.Player.UpdatePlayerCharacterVisuals(default, "Character Girl".ToOption());
        yard.Player.SetBuilderMode(true);
        yard.Player.SetBuilderMode(false);
        yard.Step(30);
        Assert.Equal(pose, yard.Animator.StateOf());
        Assert.True(Vector3.Distance(Place, yard.Character.Position) < 0.0005f);

        yard.Hold(Key.D, 40);
        yard.LetGo(Key.D, 30);
        // 40 frames at 5 units a second are about 3.3 units. The range of 2.1 to 3.5 leaves room
        // for the time it takes to get up.
        Assert.Equal(2.8f, yard.Character.Position.X, 0.7f);
        Assert.Equal(0, yard.Character.Position.Y, 0.02f);
        Assert.False(yard.Player.CurrentInteractionPoint.CurrentValue.HasValue);
    }

    [Fact]
    public void Who_gets_up_before_having_sat_down_is_not_dragged_back()
    {
        using var yard = new Yard(things: PlayerCharacterParts.Seat(Place with { Y = 0 }, 0));
        // 42 frames bring the character to about z = 3.5, short of the seat at 4. Six frames after
        // the key is lifted it is still on its way, and 40 frames backwards take it to about 0.2;
        // a pull towards the seat would leave it beyond 1.
        yard.Hold(Key.W, 42);
        yard.LetGo(Key.W, 6);
        yard.Hold(Key.S, 40);
        Assert.InRange(yard.Character.Position.Z, 0, 1);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_seat_that_is_carried_off_leaves_its_guest_on_the_floor(bool isGone)
    {
        var seat = PlayerCharacterParts.Seat(Place, 0);
        using var yard = new Yard(things: seat);
        yard.Hold(Key.W, 60);
        yard.LetGo(Key.W, 40);
        yard.Player.SetBuilderMode(true);
        // A shift of 0.5 keeps the guest, while the shift of 2 further down ends the rest just as
        // destroying the seat does.
        seat.Transform.Position += new Vector3(0, 0.5f, 0);     // it only hops
        yard.Step(5);
        Assert.True(yard.Player.CurrentInteractionPoint.CurrentValue.HasValue);

        if (isGone) seat.Destroy();
        else seat.Transform.Position += new Vector3(2, 0, 0);
        yard.Step(30);
        Assert.False(yard.Player.CurrentInteractionPoint.CurrentValue.HasValue);
        Assert.NotEqual("Sit", yard.Animator.StateOf());
        Assert.Equal(0, yard.Character.Position.Y, 0.02f);
        yard.Player.SetBuilderMode(false);
        yard.Hold(Key.S, 40);
        Assert.InRange(yard.Character.Position.Z, 0, 2.5f);
    }

    [Fact]
    public void The_nearest_seat_that_is_left_is_taken()
    {
        var near = PlayerCharacterParts.Seat(new(0.5f, 0, 3), 0);
        var far = PlayerCharacterParts.Seat(new(-0.7f, 0, 3), 0);
        var gone = PlayerCharacterParts.Seat(new(0, 0, 3), 0);
        using var yard = new Yard(things: [far, gone, near]);
        // 36 frames lead to about z = 3, in the middle of the three seats: gone is at distance 0,
        // near at 0.5 and far at 0.7. The seat far stands first in the scene, so choosing by order
        // would light the wrong sign.
        yard.Hold(Key.W, 36);
        gone.SetActive(false);
        yard.Step(1);
        Assert.True(near.Require<CharacterInterActionPoint>()._indicator.IsActive);
        Assert.False(far.Require<CharacterInterActionPoint>()._indicator.IsActive);
        // The chosen seat vanishes while the key is still held, so the choice has to be made again
        // before the character sits down.
        near.Destroy();
        yard.Step(2);
        yard.LetGo(Key.W, 40);
        Assert.Equal(-0.7f, yard.Character.Position.X, 0.001f);
    }
}
