/*
 * Checks the arrow that leads to the next purchase once the lessons are over. Both tests start
 * from a save with the lessons' purchases made and 300 in money, and wait until the grill is
 * pointed out. One then buys it and expects no arrow to something too dear; the other moves the
 * waiter to where the goal is out of the picture and expects to see the arrow.
 */
namespace Quandrel.Tests.Games.GrillRush;

using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;
using Xunit;
using static Quandrel.GrillRush.GrillRusherConsts;

public sealed class GrowthGuideTests
{
    /// <summary>
    /// The cashier counter stands at level 2, the others at 1.
    /// </summary>
    private static readonly (string Item, int Level)[] AllLessons =
    [
        (ENTRANCE_ID, 1), (FIRST_TABLE_ID, 1), (FIRST_GRILL_ID, 1), (CASHIER_COUNTER_ID, 2), (SECOND_TABLE_ID, 1), (STAFF_OFFICE_ID, 1),
        (UPGRADE_OFFICE_ID, 1), (DRIVE_THRU_COUNTER_ID, 1), (PACKING_TABLE_ID, 1), (THIRD_TABLE_ID, 1),
    ];

    /// <summary>Other arrows may be there, of those who clean up.</summary>
    private static bool IsShown(string item) =>
        Scenes.FindAll<WaypointGuideTarget>().Exists(target => target.Object.Name == item && target.IsActive.CurrentValue);

    [Fact]
    public void After_the_lessons_an_arrow_leads_to_what_one_can_pay_for_next()
    {
        using var restaurant = new Restaurant(300, AllLessons);
        restaurant.Play(static async (waiter, player) =>
        {
            // The arrow has to be there first, or its going away further down would prove nothing.
            await player.Until(static () => IsShown("Burger Machine 2"), "the way to the grill");
            await waiter.Buy("Burger Machine 2");
            await player.Until(static () => !IsShown("Burger Machine 2"), "the arrow to go");
            // Looked at only after the old arrow has gone, when the guide has taken in the
            // purchase and the smaller purse.
            Player.Expect(false, IsShown("Table 4"), "The way to what is too dear");
        });
    }

    /// <summary>A few steps beside a place it was out of the picture, and nothing led there.</summary>
    [Fact]
    public void Whoever_does_not_see_the_place_sees_the_arrow_that_leads_there()
    {
        using var restaurant = new Restaurant(300, AllLessons);
        restaurant.Play(static async (waiter, player) =>
        {
            await player.Until(static () => IsShown("Burger Machine 2"), "the way to the grill");
            // Read after the wait above, since Goal is empty without a target and Value would
            // throw.
            var goal = Scenes.Find<WaypointGuideCompass>()!.Goal!.Value;
            var arrow = waiter.Body.Object.Find("Needle/Arrow")!.Transform;
            // The first distance is only just far enough to lose sight of the place; the others
            // are further out, where the arrow has to hold as well.
            foreach (float aside in (float[])[3.2f, 3.7f, 5])
            {
                waiter.Body.Position = new(goal.X + aside, 0, 5.4f);
                await player.Rest(2);
                // Makes sure of the premise: if the goal were in the picture, the arrow would not
                // be needed and the trial would be worthless.
                Player.Expect(false, WayOut.IsSeen(goal), $"The place is seen from {aside} beside it");
                // Both are asked for, as an arrow may be in the picture and yet be shrunk to
                // almost nothing.
                await player.Until(      // it may have to wait for somebody who passes
                    () => arrow.LocalScale.X > .5f && WayOut.IsSeen(arrow.Position), $"the arrow, {aside} beside the place");
            }
        });
    }
}
