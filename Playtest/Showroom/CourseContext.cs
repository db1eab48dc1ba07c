namespace Quandrel.Playtest;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.Scenes;
using Quandrel.Shared.WaypointGuide;

/// <summary>The course as a game among the others, with the services that a home has.</summary>
public sealed class CourseContext : GameContext
{
    public override GameId GameId => new("Course");

    public override string DisplayName => "Course";

    public override string ShortCode => "co";

    protected override void InstallContextBindings(Bindings bindings)
    {
        bindings.Install<SceneEnginesInstaller>();
        bindings.Install<ScenesInstaller>();
        bindings.Install<CameraInstaller>();
        bindings.Install<JoystickInstaller>();
        bindings.Install<WaypointGuideInstaller>();
        bindings.Install<MilestoneBarInstaller>();
        bindings.Install<PlayerCharacterInstaller>();
        bindings.BindSingle<CourseController>();
    }
}
