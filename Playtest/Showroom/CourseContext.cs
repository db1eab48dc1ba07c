namespace Quandrel.Playtest;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.Scenes;

/// <summary>The course as a game among the others, with the services that a home has.</summary>
public sealed class CourseContext : GameContext
{
    public override GameId GameId => new("Course");

    public override string DisplayName => "Course";

    public override string ShortCode => "co";

    protected override void InstallContextBindings(Bindings bindings)
    {
        bindings.Install<ScenesInstaller>();
        bindings.Install<MilestoneBarInstaller>();
        bindings.Install<PlayerCharacterInstaller>();
        bindings.BindSingle<CourseController>();
    }
}
