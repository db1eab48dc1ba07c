namespace Quandrel.Application.FirebaseSDK.Cheats;

/// <summary>Names who fills the console's page for remote values.</summary>
public interface IFirebaseSDKCheatsController;
