namespace Quandrel.Application.GameInitialization;

using Quandrel.AddressableResources;
using Quandrel.Application.GameFlow;
using Quandrel.Runtime;

/// <summary>
/// One game: what is known of it, the services it brings, and its run. Built afresh for every visit, with a container of its own
/// that ends with the context's object.
/// </summary>
public abstract class GameContext : Component, IGameInfo
{
    public AssetReference<Sprite>? _gameBanner;
    public AssetReference<Sprite>? _gameIcon;
    public int _requiredMilestoneLevelForUnlock = 1;
    public bool _isOpenedByLevel = true;
    public bool _isForFun;

    private readonly CancellationTokenSource _end = new();
    private Container? _container;

    public abstract GameId GameId { get; }

    public abstract string DisplayName { get; }

    public virtual string NameOnDoor => DisplayName;

    public abstract string ShortCode { get; }

    public virtual bool CountsStars => false;

    public virtual bool HasBoosts => false;

    public virtual string AboutTask => "";

    GameId IGameInfo.GameId => GameId;

    string IGameInfo.DisplayName => DisplayName;

    string IGameInfo.NameOnDoor => NameOnDoor;

    string IGameInfo.ShortCode => ShortCode;

    int IGameInfo.RequiredMilestoneLevelForUnlock => _requiredMilestoneLevelForUnlock;

    bool IGameInfo.IsOpenedByLevel => _isOpenedByLevel;

    bool IGameInfo.IsForFun => _isForFun;

    Task<IDisposableAsset<Sprite>> IGameInfo.LoadGameBanner(CancellationToken ct) => Load(_gameBanner, "banner", ct);

    Task<IDisposableAsset<Sprite>> IGameInfo.LoadGameIcon(CancellationToken ct) => Load(_gameIcon, "icon", ct);

    /// <summary>Plays the game. Whatever goes wrong in it leads back to the selection; only a failing selection has nowhere to go.</summary>
    public async Task<GameId> Run(CancellationToken ct)
    {
        using var linked = CancellationTokenSource.CreateLinkedTokenSource(_end.Token, ct);
        try
        {
            if (_container is null) throw new InvalidOperationException($"The game \"{GameId}\" was not built by its factory.");
            var next = await _container.Resolve<IGameController>().Run(linked.Token);
            ct.ThrowIfCancellationRequested();      // the window was closed: no game follows, whatever this one answers
            bool isWayHome = next == CommonGameIds.GAME_HUB || next == CommonGameIds.HOME;
            return isWayHome && GameId != CommonGameIds.GAME_SELECTION ? CommonGameIds.GAME_SELECTION : next;
        }
        catch when (ct.IsCancellationRequested) { throw new OperationCanceledException(ct); }
        catch (Exception error) when (GameId != CommonGameIds.GAME_SELECTION)
        {
            Log.Error(error, $"The game \"{GameId}\"");
            Log.Warning("Going game selection due to exception...");
            return CommonGameIds.GAME_SELECTION;
        }
        finally { linked.Cancel(); }    // whatever the game has started stops before its objects go
    }

    /// <summary>Each game brings its own services here, exactly one <see cref="IGameController"/> among them.</summary>
    protected abstract void InstallContextBindings(Bindings bindings);

    protected override void OnDestroyed()
    {
        _end.Cancel();
        _container?.Dispose();
    }

    private void InstallBindings(Bindings bindings)
    {
        bindings.BindInstance(this);
        bindings.BindInstance(GameId);
        bindings.BindInstance(_end.Token);
        InstallContextBindings(bindings);
    }

    private Task<IDisposableAsset<Sprite>> Load(AssetReference<Sprite>? reference, string what, CancellationToken ct) =>
        reference is not null
            ? reference.LoadAssetAsTask(ct)
            : Task.FromException<IDisposableAsset<Sprite>>(new InvalidOperationException($"The game \"{GameId}\" has no {what}."));

    /// <summary>Builds a fresh context of one game.</summary>
    public sealed class Factory(Template<GameContext> template, Container application, SceneObject parent)
    {
        public GameContext Create()
        {
            var context = template.Create(parent);
            try { context._container = Container.Create(World.Current, context.InstallBindings, application); }
            catch
            {
                context.Object.Destroy();
                throw;
            }

            return context;
        }
    }
}
