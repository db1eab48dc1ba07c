/*
 * Registers the build methods of the main scene and the example screen by name, without calling
 * them here.
 */
namespace Quandrel.CritterCare.Content;

using Quandrel.Runtime;

/// <summary>Registers all that the game shows.</summary>
public sealed class CritterCareContent : Content
{
    public override void Register()
    {
        Assets.RegisterScene("CritterCare/Main", LavenderField.Build);
        Assets.Register("CritterCare/ExampleUI", CritterScreens.Build);
    }
}
