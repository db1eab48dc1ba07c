/*
 * Builds the lumberjack's animator from three state tables: the gaits with a cheer, the work of
 * the axe, and the axe coming into view. Flags named in the conditions move each table on, and
 * "AttackSpeed" sets the pace of chop and whirl. Both work clips call Attack at their impact, so a
 * blow follows the animation and not the flag.
 */
namespace Quandrel.TimberFell.Content;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.PlayerCharacter;

/// <summary>How the lumberjack moves: the legs as everybody's, and over them the axe. With the power of a golden tree he whirls.</summary>
public static class LumberjackMoves
{
    public const string Rejoices = "Rejoices";

    private static readonly Clip Chop = AxeClips.Chop().Call<PlayerCharacterAnimationEvents>(AxeClips.Impact, static body => body.Attack());

    private static readonly Clip Whirl = AxeClips.Whirl().Call<PlayerCharacterAnimationEvents>(AxeClips.Impact, static body => body.Attack());

    private static readonly Clip DrawAxe = new Clip("Draw Axe", 0.3f).Scale("Axe", [(0, 0), (0.6f, 1.7f), (1, 1.35f)]);

    /// <summary>
    /// With both flags on, both ways out of Free are open, so the stricter one, to Whirl, stands
    /// first.
    /// </summary>
    private static readonly StateTable Work = new StateTable()
        .Add("Free")
        .Add("Chop", Chop, speedBy: "AttackSpeed")
        .Add("Whirl", Whirl, speedBy: "AttackSpeed")
        .Go("Free", "Whirl", When.On("harvesting"), When.On("Harvesting With Powerup"))
        .Go("Free", "Chop", When.On("harvesting"))
        .Go("Chop", "Free", When.Off("harvesting"))
        .Go("Chop", "Whirl", When.On("Harvesting With Powerup"))
        .Go("Whirl", "Free", When.Off("harvesting"))
        .Go("Whirl", "Chop", When.Off("Harvesting With Powerup"));

    /// <summary>
    /// No way leads back from Drawn: clearing the flag does not sheathe the axe.
    /// </summary>
    private static readonly StateTable Axe = new StateTable()
        .Add("Sheathed")
        .Add("Drawn", DrawAxe)
        .Go("Sheathed", "Drawn", When.On("Axe Visible"));

    private static readonly StateTable Body = FigureMoves.Gaits()
        .Add("Cheer", FigureClips.Cheer).GoFromAny("Cheer", When.On(Rejoices)).Go("Cheer", "Idle", When.Off(Rejoices));

    public static Animator Animator() => new(Body, Work, Axe);
}
