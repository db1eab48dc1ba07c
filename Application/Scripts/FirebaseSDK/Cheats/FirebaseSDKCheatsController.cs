namespace Quandrel.Application.FirebaseSDK.Cheats;

using Quandrel.Application.Cheats;

/// <summary>Shows what the outside service says, whatever this computer holds against it.</summary>
public sealed class FirebaseSDKCheatsController(
    ICheatsController cheatsController, ProtoFirebaseSDKController remoteConfigController, FirebaseSDKCheatsOverrides overrides)
    : CheatsPageController<FirebaseSDKCheatsPageUI>(cheatsController), IFirebaseSDKCheatsController
{
    protected override void SetupUI(FirebaseSDKCheatsPageUI page) => page.Setup(remoteConfigController, overrides);
}
