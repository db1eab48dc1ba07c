/*
 * Collects the keys by which remote values are looked up, so that readers share one spelling.
 */
namespace Quandrel.Application.FirebaseSDK;

/// <summary>Keys of remote values.</summary>
public static class RemoteConfigParameterName
{
    public const string GAME_UNLOCK_ORDER = "game_unlock_order";
    public const string ALLOW_PET_UNLOCK = "allow_pet_unlock";
    public const string FORCE_SECOND_GAME = "force_second_game";
}
