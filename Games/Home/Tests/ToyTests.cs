/*
 * Puts one piece of furniture or one toy into a home and checks what it does to the player, the
 * dog or itself. With writes the saved home, HomeVisit opens it, and the test then taps the thing
 * with Interact or brings the player to it by RestAt or by starting and stopping a move.
 * Animations and walks need time, so each check comes after a Step long enough for them. Where a
 * thing must also let go again, the test goes on to move the player or use the thing once more.
 */
namespace Quandrel.Tests.Games.Home;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Home.Pets;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;
using Xunit;

public sealed class ToyTests
{
    private const string Pets = """ "PetsSaveState": { "IsUnlocked": true, "UnlockedPets": ["Dog"], "CurrentPrimaryPet": "Dog" }, """;

    [Fact]
    public void A_dice_rests_on_a_face_however_often_it_is_thrown()
    {
        using var visit = new HomeVisit(With("Dice"));
        var dice = Scenes.Find<InteractableDiceBehavior>()!;
        // The waits are 0, .1, .2, .3 and .4 seconds, so the second throw follows the first with
        // no time between them.
        for (int i = 0; i < 5; i++)
        {
            dice.Interact();
            visit.Step(.1f * i);
        }

        visit.Step(1);
        // Turns the upward axis with the dice. On a face it lies along one axis of the world, so
        // its largest part is 1; a dice leaning at 45 degrees would give about .71.
        var up = Vector3.Transform(Vector3.UnitY, dice._model.Rotation);
        Assert.Equal(1, MathF.Max(MathF.Abs(up.X), MathF.Max(MathF.Abs(up.Y), MathF.Abs(up.Z))), .001f);
        Assert.Equal(.25f, dice._model.Position.Y, .001f);
        Assert.Equal(1, dice._model.LocalScale.Y, .001f);
    }

    [Fact]
    public void Each_thing_answers_a_tap()
    {
        using var visit = new HomeVisit(With("Cake"));
        var cake = Scenes.FindAll<IInteractableItem>().Single();
        cake.Interact();
        visit.Step(.1f);
        // Soon after the tap the model must be stretched or squashed, and a second later it must
        // be back at its own height.
        Assert.NotEqual(1, ((Component)cake).Object.Find("Model")!.Transform.LocalScale.Y, .01f);
        visit.Step(1);
        Assert.Equal(1, ((Component)cake).Object.Find("Model")!.Transform.LocalScale.Y, .01f);
    }

    /// <summary>Also from behind, where no seat is in reach; but not across the garden.</summary>
    [Theory]
    [InlineData("Deck Chair", 1.9f, true)]
    [InlineData("Pool", 2.6f, true)]
    [InlineData("Swing", 2, true)]
    [InlineData("Toilet", 1.2f, true)]
    [InlineData("Sofa", 6, false)]
    public void Who_taps_on_a_seat_takes_it(string seat, float from, bool sits)
    {
        using var visit = new HomeVisit(With(seat));
        var item = Scenes.FindAll<IInteractableItem>()[0];
        // Starts from the first seat, put down to the ground, and goes so far along Z; the other
        // side is used where he sits down by walking up.
        visit.Character.Position = Scenes.FindAll<CharacterInterActionPoint>()[0].Position with { Y = 0 } + new Vector3(0, 0, from);
        visit.Step(.2f);
        item.Interact();
        visit.Step(1);
        Assert.Equal(sits, Scenes.Find<PlayerCharacterEngine>()!.IsResting);
        Assert.Equal(0, visit.Errors);
    }

    /// <summary>He sat in its way.</summary>
    [Theory, InlineData(-1), InlineData(1)]
    public void The_dog_sits_down_beside_him_from_whichever_side_it_comes(int side)
    {
        using var visit = new HomeVisit(With("Sofa"), Pets);
        visit.Step(4);
        var (his, free) = (Scenes.FindAll<CharacterInterActionPoint>()[0], Scenes.FindAll<CharacterInterActionPoint>()[1]);
        // He stands one unit before his seat and the dog 1.4 to his left or right, so from either
        // side it has to get round him to the free one.
        visit.Character.Position = his.Position with { Y = 0 } - new Vector3(0, 0, 1);
        var dog = Scenes.Find<PetBehaviour>()!;
        dog.SetPositionImmediate(visit.Character.Position + new Vector3(side * 1.4f, 0, 0));
        Assert.True(Scenes.Find<PlayerCharacterEngine>()!.RestAt(his));
        visit.Step(5);
        Assert.Equal(0, Vector3.Distance(free.Position, dog.GetCurrentPosition()), .1f);
    }

    /// <summary>And lays it down when he gets up.</summary>
    [Theory]
    [InlineData("Sofa", "Book")]
    [InlineData("Chair", "Burger")]
    public void Nobody_sits_idle(string seat, string thing)
    {
        using var visit = new HomeVisit(With(seat));
        var player = Scenes.Find<PlayerCharacterEngine>()!;
        player.RestAt(Scenes.FindAll<CharacterInterActionPoint>()[0]);
        visit.Step(2);
        // The thing is searched for below the player himself, so one lying elsewhere in the home
        // does not count.
        Assert.NotNull(player.Object.FindDeep(thing));
        player.StartMoving(new(0, -1));
        visit.Step(.2f);
        Assert.Null(player.Object.FindDeep(thing));
        Assert.Equal(0, visit.Errors);
    }

    /// <summary>From each side; whoever keeps his distance stays dry.</summary>
    [Theory]
    [InlineData(-2.4f, 0, true)]
    [InlineData(2.4f, 0, true)]
    [InlineData(-1.5f, -1.9f, true)]
    [InlineData(1, -1.9f, true)]
    [InlineData(0, -3, false)]
    public void Who_comes_to_the_water_is_in(float x, float z, bool bathes)
    {
        using var visit = new HomeVisit(With("Pool"));
        var player = Scenes.Find<PlayerCharacterEngine>()!;
        visit.Character.Position = Scenes.FindObject("Pool Container")!.Transform.Position + new Vector3(x, 0, z);
        visit.Step(.2f);
        // A move without direction: it begins and ends where he stands, so only the place he was
        // put in decides whether he gets in.
        player.StartMoving(new(0, 0));
        visit.Step(.1f);
        player.StopMoving();
        visit.Step(4);
        Assert.Equal(bathes, player.IsResting);
        Assert.Equal(0, visit.Errors);
    }

    /// <summary>Whoever lets go beside it sits down on it, and is taken along.</summary>
    [Theory]
    [InlineData("Swing")]
    [InlineData("Rocking Horse")]
    [InlineData("Trampoline")]
    public void Who_sits_on_it_rides(string toy)
    {
        using var visit = new HomeVisit(With(toy));
        var player = Scenes.Find<PlayerCharacterEngine>()!;
        var seat = Scenes.FindAll<CharacterInterActionPoint>().Single();
        // He starts on the side of lower Z and walks a tenth of a second towards the seat before
        // he lets go.
        visit.Character.Position = seat.Position with { Y = 0 } - new Vector3(0, 0, toy == "Trampoline" ? 1.2f : .9f);
        visit.Step(.2f);
        player.StartMoving(new(0, 1));
        visit.Step(.1f);
        player.StopMoving();
        visit.Step(2);
        // Starts the wrong way round, so that the first sample sets both ends. Height and depth
        // are added up so that one number shows a swing to and fro as well as a jump: 40 samples
        // over 2 seconds must differ by more than .2.
        float least = 9, most = -9;
        for (int i = 0; i < 40; i++)
        {
            visit.Step(.05f);
            var place = player._characterVisuals._characterContainer.Position;
            float way = place.Y + place.Z;
            (least, most) = (MathF.Min(least, way), MathF.Max(most, way));
        }

        Assert.True(player.IsResting);
        Assert.True(most - least > .2f, $"He moves {most - least}");
        player.StartMoving(new(0, -1));
        visit.Step(.2f);
        // The toy moves the container that holds his figure; once he is up, no offset may be left,
        // or he would be seen beside where he stands.
        Assert.Equal(Vector3.Zero, player._characterVisuals._characterContainer.LocalPosition);
        Assert.Equal(0, visit.Errors);
    }

    [Fact]
    public void A_goal_has_one_ball_and_takes_it_back()
    {
        using var visit = new HomeVisit(With("Goal", -8, -7));
        var goal = Scenes.Find<InteractableSoccerGoalBehavior>()!;
        for (int use = 1; use <= 4; use++)
        {
            goal.Interact();
            visit.Step(.5f);
            // Uses take turns: the first and third bring a ball, the second and fourth take it
            // back.
            Assert.Equal(use % 2, Balls);
        }

        // After four uses no ball is out, so a fifth brings one for the goal to take along when it
        // is destroyed.
        goal.Interact();
        visit.Step(.1f);
        goal.Object.Destroy();
        visit.Step(.1f);
        Assert.Equal(0, Balls);
        Assert.Equal(0, visit.Errors);
    }

    [Fact]
    public void Who_comes_to_a_goal_finds_a_ball_there_and_may_send_it_away()
    {
        using var visit = new HomeVisit(With("Goal", -8, -7));
        var goal = Scenes.Find<InteractableSoccerGoalBehavior>()!;
        Assert.Equal(0, Balls);
        visit.Character.Position = goal.Transform.Position with { Y = 0 } + new Vector3(0, 0, -2);
        visit.Step(1);
        Assert.Equal(1, Balls);
        // He still stands by the goal, yet the ball must stay away for the whole second once it is
        // sent off.
        goal.Interact();
        visit.Step(1);
        Assert.Equal(0, Balls);
    }

    [Fact]
    public void A_machine_throws_one_treat_and_winds_up_again()
    {
        using var visit = new HomeVisit(With("Toy Dispenser"), Pets);
        var machine = Scenes.Find<InteractableItemBehavior>()!;
        machine.Interact();
        visit.Step(1);
        Assert.Single(Scenes.FindAll<PetFood>());
        // Asks the dispenser directly, past the tap, while the machine is still busy: there must
        // be no second treat.
        Scenes.Find<ObjectDispenser>()!.Dispense(machine);
        visit.Step(.1f);
        Assert.Single(Scenes.FindAll<PetFood>());
        visit.Step(5);
        Assert.False(machine._interactionAnimator.IsOn(InteractableItemBehavior.ANIM_BOOL_TOGGLE));
    }

    /// <summary>
    /// Counts in the whole scene and not below the goal, so a ball left behind by a destroyed goal
    /// is found too.
    /// </summary>
    private static int Balls => Scenes.FindAll<Body>().Count(static body => body.Object.Tag == "Ball");

    /// <summary>
    /// Writes a saved home with this one item. Double braces are filled in and single ones belong
    /// to the JSON, so the name must need no escaping.
    /// </summary>
    private static string With(string item, int x = 2, int z = -2) => $$"""
        { "GridSaveState": { "GridItems": [
            { "ItemId": "{{item}}", "Guid": "AAAAAAAAAAAAAAAAAAAAAQ==", "Position": { "X": {{x}}, "Y": 0, "Z": {{z}} }, "RotationIndex": 2 } ] } }
        """;
}
