/*
 * Registers a page named Home with the console and builds it on demand. The keys and fields are
 * made first, because each is used twice: HomeCheatsPageUI gets its Button or TextField component,
 * and a row gets the object itself to lay out. A new key therefore needs both, or it is either
 * unseen or without effect.
 */
namespace Quandrel.Home.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Home.Cheats;
using Quandrel.Runtime;
using static Quandrel.Application.Content.CheatsParts;

/// <summary>The home's page in the console of the developers.</summary>
public sealed class HomePage : Content
{
    public override void Register() => CheatsParts.Register("Home", Build);

    private static SceneObject Build()
    {
        SceneObject all = Key("Open what is for sale"), amount = Field("How much"), give = Key("Give experience");
        SceneObject near = Key("Nearer"), far = Key("Further"), lesson = Key("Explain the drawer again"), anew = Key("Come home anew");
        return Page("Home", new HomeCheatsPageUI
        {
            _unlockAllGridSectionsButton = all.Require<Button>(), _clearItemTutorialButton = lesson.Require<Button>(),
            _experienceAmountField = amount.Require<TextField>(), _dispenseExperienceButton = give.Require<Button>(),
            _zoomIn = near.Require<Button>(), _zoomOut = far.Require<Button>(), _resetHomeScene = anew.Require<Button>(),
        }, Row(all), Row(amount, give), Row(near, far), Row(lesson), Row(anew));
    }
}
