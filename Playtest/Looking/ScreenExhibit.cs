/*
 * Shows a screen through the real UI controller, with an invented handle. Place learns from the
 * components which type of handle the screen takes, Run makes one, builds the services and calls
 * ShowUI. If there is no such type, or anything throws on the way, ShowBare instantiates the
 * screen without a handle.
 */
namespace Quandrel.Playtest;

using System.Reflection;
using Quandrel.Application.Analytics;
using Quandrel.Application.Haptics;
using Quandrel.Application.Sounds;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Application.Time;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Runs a screen by itself, with a handle full of stand-ins; one that cannot live on them is shown bare.</summary>
internal static class ScreenExhibit
{
    public static void Place(string key, SceneObject inert)
    {
        Scenes.Active.Add(new SceneObject("Lawn", scale: 6) { Play.Patch.Drawn() });       // a display stands over the world
        // Nobody awaits Run, so it has to deal with its own failures; Place returns while the
        // screen may still be opening.
        if (HandleOf(inert) is { } type) Run(key, type).Forget();
        else ShowBare(key);
    }

    /// <summary>
    /// The T of the first IUIRoot&lt;T&gt; that a component of the root implements, or null if none
    /// does.
    /// </summary>
    private static Type? HandleOf(SceneObject root)
    {
        foreach (var component in root.Components)
            foreach (var face in component.GetType().GetInterfaces())
                if (face.IsGenericType && face.GetGenericTypeDefinition() == typeof(IUIRoot<>)) return face.GetGenericArguments()[0];
        return null;
    }

    private static async Task Run(string key, Type type)
    {
        try
        {
            // The handle must also name this very screen. If not, the exception leads to the catch
            // below, and so to the bare display.
            if (StandIns.Make(type, key) is not IUIHandle handle
                || handle.AddressableKey != key) throw new NotSupportedException("no handle fits it");
            var services = Container.Create(World.Current, static bindings =>
            {
                bindings.BindInstance((IAnalyticsController)StandInFace.Of(typeof(IAnalyticsController)));
                bindings.Install<HapticsInstaller>();
                bindings.Install<TimeInstaller>();
                bindings.Install<TargetFrameRateInstaller>();
                bindings.Install<SoundsInstaller>();
                bindings.Install<UIBlockerInstaller>();
                bindings.Install<UIInstaller>();
            });
            // The handle type is known only at run time, so the generic method has to be closed by
            // reflection.
            var show = typeof(IUIController).GetMethod(nameof(IUIController.ShowUI))!.MakeGenericMethod(type);
            await (Task)show.Invoke(services.Resolve<IUIController>(), [handle, CancellationToken.None])!;
        }
        catch (Exception error)
        {
            // What ShowUI throws directly comes wrapped by Invoke, what its task throws later does
            // not; both end up as the plain message.
            Log.Info($"{key} is shown bare: {(error is TargetInvocationException ? error.InnerException! : error).Message}");
            ShowBare(key);
        }
    }

    /// <summary>Everything on it is there, nothing is filled in.</summary>
    private static void ShowBare(string key)
    {
        var root = Assets.Instantiate(key).Object;
        root.SetActive(true);
        // Canvases on inactive children are switched on as well.
        foreach (var canvas in root.GetAllInChildren<Canvas>(includeInactive: true)) canvas.Enabled = true;
        var parts = new List<IShowableUIComponent>();
        root.GetAll(parts);
        // Bound to the root's token, so that showing is cancelled when the root is destroyed.
        foreach (var part in parts) part.Show(root.DestroyToken).Forget();
    }
}
