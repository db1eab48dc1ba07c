/*
 * Ties the names by which the game asks for its scenes, screens and sounds to the methods that
 * make them. Register hands over the builders themselves, as method groups, and Sounds is one of
 * them. LevelNames and SkinNames read the same lists of courses and skins that the rest of the
 * content draws on, so their order comes from there.
 */
namespace Quandrel.MunchSwell.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Registers all that the game shows and sounds.</summary>
public sealed class MunchSwellContent : Content
{
    /// <summary>In the order in which they are played.</summary>
    public static IEnumerable<string> LevelNames => Courses.All.Select(static course => course.Name);

    /// <summary>Those that one has to earn.</summary>
    public static IEnumerable<string> SkinNames => Wardrobe.All.Skip(1).Select(static skin => skin._displayName);

    public override void Register()
    {
        Assets.RegisterScene("MunchSwell/Scene", EaterScene.Build);
        // Each course brings its own key and builder. One that is added to Courses.All is thereby
        // registered here and listed in LevelNames.
        foreach (var course in Courses.All) Assets.RegisterScene(course.Scene, course.Build);
        Assets.Register("MunchSwellConfig", Courses.Config);
        Assets.Register("MunchSwell/Sounds", Sounds);
        Assets.Register("MunchSwellMenuUiRoot", MenuScreen.Build);
        Assets.Register("MunchSwellLevelUiRoot", PlayScreens.Level);
        Assets.Register("MunchSwellTimeOutUiRoot", PlayScreens.TimeOut);
        Assets.Register("MunchSwellBossUiRoot", PlayScreens.Boss);
        Assets.Register("MunchSwellLevelCompleteUiRoot", ResultScreen.Build);
        Assets.Register("MunchSwellSkinsUiRoot", SkinScreens.All);
        Assets.Register("MunchSwellUpgradeSkinUiRoot", SkinScreens.One);
        Assets.Register("MunchSwellGiftSkinUnlockUiRoot", SkinScreens.Gift);
    }

    private static SoundsConfig Sounds() => new()
    {
        _eatingSound = SoundBook.Gulp, _growingSound = SoundBook.Merge, _bossTakeDamageSound = SoundBook.Crunch, _bossDieSound = SoundBook.Success,
        _bossGroundSlamSound = SoundBook.Cannon, _levelFailedSound = SoundBook.Roar,
    };
}
