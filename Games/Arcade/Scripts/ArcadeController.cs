namespace Quandrel.Arcade;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.Hats;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.Skins;
using Quandrel.Application.UI;
using Quandrel.Arcade.UI;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Legacy;
using Quandrel.Utils;

/// <summary>Opens the older home, in whose tree all the small games stand, and lays the way back over whatever is played from there.</summary>
public sealed class ArcadeController(
    IUIController uiController, ILoadingScreenController loadingScreenController, Preferences preferences, IHatsController hatsController,
    ISkinsController skinsController)
    : IGameController
{
    private const string LastGame = "LastArcadeGame", Hat = "ArcadeHat", HatAtHome = "HatBelowArcadeHat";

    public async Task<GameId> Run(CancellationToken ct)
    {
        var visit = ArcadeVisit.Current;
        using var end = CancellationTokenSource.CreateLinkedTokenSource(ct);
        try
        {
            visit.LastGame ??= Recall();
            visit.Hat = RecallHat();
            visit.FigureChosen += ChooseSkin;
            PlayerSkin.Current.PutOnHat = head =>
            {
                if (visit.Hat is { } hat) CharacterSkins.HangHat(hat, head);
                else hatsController.AttachCurrentHatToObject(head.Transform, end.Token).Forget();
            };
            await visit.Begin(ArcadeVisit.HOME, ct);
            visit.Cover = Cover;
            var keys = uiController.ShowUI(new ArcadeGameUIHandle(visit), end.Token);
            await loadingScreenController.HideLoadingScreen(ct);
            await Wait.Until(() => visit.IsLeaving || keys.IsCompleted, ct);
            if (keys.IsCompleted) await keys;       // without them nobody would get out
            await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
            return CommonGameIds.HOME;
        }
        finally
        {
            end.Cancel();
            PlayerSkin.Current.PutOnHat = null;
            visit.FigureChosen -= ChooseSkin;
            RememberHat(visit.Hat);
            Remember(visit.LastGame);
            visit.End();
        }
    }

    /// <summary>Guests can be played in the tree only; the player's own looks are his everywhere.</summary>
    private void ChooseSkin(string name)
    {
        if (PlayerSkin.All.ContainsKey(name)) skinsController.SetSkinUsed(name);
    }

    private string CurrentHatAtHome => hatsController.CurrentHat.CurrentValue.FlatMap(static hat => hat.Value).GetOrElse("");

    /// <summary>The later choice counts: whoever has put on another one at home since then wears that.</summary>
    private string? RecallHat() => preferences.Has(Hat) && preferences.GetText(HatAtHome) == CurrentHatAtHome ? preferences.GetText(Hat) : null;

    private void RememberHat(string? hat)
    {
        if (hat is null) return;
        preferences.Set(Hat, hat);
        preferences.Set(HatAtHome, CurrentHatAtHome);
        preferences.Save();
    }

    /// <summary>None if that game is no longer there.</summary>
    private string? Recall()
    {
        string game = preferences.GetText(LastGame);
        return ArcadeGame.All.Any(known => known.Scene == game) ? game : null;
    }

    /// <summary>The next visit begins where this one was last.</summary>
    private void Remember(string? game)
    {
        if (string.IsNullOrEmpty(game) || game == preferences.GetText(LastGame)) return;
        preferences.Set(LastGame, game);
        preferences.Save();
    }

    /// <summary>Who is cancelled has been overtaken by another change, which uncovers the game itself.</summary>
    private async Task Cover(Func<Task> change, CancellationToken ct)
    {
        await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Secondary, ct);
        try { await change(); }
        catch (Exception error) when (error is not OperationCanceledException) { Log.Error(error, "A scene of the arcade"); }
        await loadingScreenController.HideLoadingScreen(ct);
    }
}
