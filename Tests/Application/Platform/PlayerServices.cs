/*
 * Builds a container with the application's own installers and replaces only the edges: the save
 * lives in memory, preferences go to a temporary folder and outside services are recorded by
 * `Outside`. Tests resolve controllers through `Get`, or act as the player through `Find` and
 * `Tap`, which step the world so that screens can react. One instance owns world, container and
 * folder, and must be disposed to release them.
 */
namespace Quandrel.Tests.Application.Platform;

using System.Numerics;
using Quandrel.Application.Ads;
using Quandrel.Application.AdsToken;
using Quandrel.Application.Analytics;
using Quandrel.Application.ApplicationAnalytics;
using Quandrel.Application.Content;
using Quandrel.Application.DeferredDeepLink;
using Quandrel.Application.FacebookSDK;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.Haptics;
using Quandrel.Application.Notifications;
using Quandrel.Application.Platform;
using Quandrel.Application.RetentionNotifications;
using Quandrel.Application.SaveState;
using Quandrel.Application.Settings;
using Quandrel.Application.Sounds;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Application.UserConsent;
using Quandrel.Application.UserFunnel;
using Quandrel.Runtime;
using Quandrel.Tests.Application.SaveState;
using Quandrel.Utils;

/// <summary>The player services as the application binds them, on a save in memory and on outside services that can be read.</summary>
public sealed class PlayerServices : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("services").FullName;
    private readonly CancellationTokenSource closing = new();
    private readonly Container container;

    /// <summary>
    /// `World` and `Outside` have initializers, so both exist before this body runs. `bind` lets a
    /// test add its own instances.
    /// </summary>
    public PlayerServices(string? save = null, string? openedWith = null, Action<Bindings>? bind = null)
    {
        // Set before the container is made, so that a service which reads it while being created
        // finds it.
        Outside.OpenedWith = openedWith.ToOption();
        Content.RegisterAll(typeof(SettingsContent).Assembly);
        var token = closing.Token;
        container = Container.Create(World, bindings =>
        {
            bindings.Install<AdsInstaller>();
            bindings.Install<AdsTokenInstaller>();
            bindings.Install<AnalyticsInstaller>();
            bindings.Install<ApplicationAnalyticsInstaller>();
            bindings.Install<DeferredDeepLinkInstaller>();
            bindings.Install<FacebookSDKInstaller>();
            bindings.Install<FirebaseSDKInstaller>();
            bindings.Install<HapticsInstaller>();
            bindings.Install<NotificationsInstaller>();
            bindings.Install<SaveStateInstaller>();
            bindings.Install<SettingsInstaller>();
            bindings.Install<RetentionsNotificationsInstaller>();
            bindings.Install<TargetFrameRateInstaller>();
            bindings.Install<SoundsInstaller>();
            bindings.Install<TimeInstaller>();
            bindings.Install<UIBlockerInstaller>();
            bindings.Install<UIInstaller>();
            bindings.Install<UserConsentInstaller>();
            bindings.Install<UserFunnelInstaller>();
            bindings.BindInstance(token);
            bindings.BindInstance<ISaveStateFileAccess>(new MemoryFile(save));
            bindings.BindInstance(new Preferences(Path.Combine(folder, "preferences.json")));
            // The same object stands behind all five interfaces, so events from analytics and from
            // the social service share one list in their order of arrival.
            bindings.BindInstance<IAnalyticsService>(Outside);
            bindings.BindInstance<IRemoteConfigService>(Outside);
            bindings.BindInstance<ISocialService>(Outside);
            bindings.BindInstance<INotificationDevice>(Outside);
            bindings.BindInstance<ILinkOpener>(Outside);
            // Comes after the installers and the bindings above, so a test's own bindings are the
            // last to be added.
            bind?.Invoke(bindings);
        });
    }

    public World World { get; } = new();

    public OutsideServices Outside { get; } = new();

    /// <summary>
    /// Asks the controller anew on each read, so a test does not hold on to an earlier state
    /// object.
    /// </summary>
    public IApplicationSaveState Save => Get<ISaveStateController>().GetCurrentState();

    public T Get<T>() where T : notnull => container.Resolve<T>();

    public void ConsentToAnalytics(bool consent) => Get<IUserConsentController>().SetConsent(consent, true, consent);

    /// <summary>Sets up the services that report to the outside, as the start of the application does.</summary>
    public void SetupReporting()
    {
        // Neither task is awaited; the single step below gives the world one frame to carry them
        // on.
        Get<IFacebookSDKController>().Init(closing.Token).Forget();
        Get<IFirebaseSDKController>().Setup(closing.Token).Forget();
        World.Step();
    }

    /// <summary>An active object on the screens, by its name or the end of its path.</summary>
    public SceneObject Find(string path)
    {
        // The added slash makes whole names match: "Name" finds ".../Name" but not ".../GameName".
        // If several objects fit, the first one found is taken.
        foreach (var element in World.Scenes.FindAll<CanvasElement>(includeInactive: false))
            if (element.Object.Path.EndsWith("/" + path, StringComparison.Ordinal)) return element.Object;
        throw new InvalidOperationException($"Nothing on the screen is called \"{path}\".");
    }

    /// <summary>
    /// Touches the centre of the object, not the object itself, so anything lying over that point
    /// receives the touch instead. `Find` throws if the object is missing or inactive.
    /// </summary>
    public void Tap(string path) => TapAt(((RectTransform)Find(path).Transform).ScreenRect.Centre);

    /// <summary>Touches the glass; whatever lies there gets it.</summary>
    public void TapAt(Vector2 position)
    {
        // The two steps after the press and after the release give the interface frames to notice
        // each of them separately.
        Input.Hands.Press(position);
        World.Step(2);
        Input.Hands.Release();
        World.Step(2);
    }

    public void Dispose()
    {
        // Running work is cancelled first, then the services go, then the world they use. The
        // folder is deleted last, since the preferences file belongs to the services.
        closing.Cancel();
        container.Dispose();
        World.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
