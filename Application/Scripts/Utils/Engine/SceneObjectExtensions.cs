/*
 * Component lookups and searches answer with an option, so that a missing thing reads as absent.
 * The overloads for transforms and components pass on to the scene object, where the work is done.
 * Timed calls all end up in one asynchronous loop, which is started without being awaited and
 * stops with the object's destroy token. A delayed single call is that loop with a limit of one.
 */
namespace Quandrel.Application.Utils.Engine;

using Quandrel.Application.Scripts.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Finds, dresses and empties scene objects, and calls something again and again for as long as one lives.</summary>
public static class SceneObjectExtensions
{
    /// <summary>
    /// Goes depth first: a match deep below the first child wins over a nearer one below the
    /// second.
    /// </summary>
    public static Option<Transform> FindRecursive(this SceneObject sceneObject, string childNameOrPath)
    {
        if (sceneObject.Find(childNameOrPath) is { } found) return found.Transform.ToOption();
        foreach (var child in sceneObject.Children)
        {
            var below = child.FindRecursive(childNameOrPath);
            if (below.HasValue) return below;
        }

        return default;
    }

    /// <summary>A child by name or path, else the first match below the children, one child after the other.</summary>
    public static Option<Transform> FindRecursive(this Transform transform, string childNameOrPath) =>
        transform.Object.FindRecursive(childNameOrPath);

    /// <summary>
    /// A null object gives none. The last filter also turns a component that is not alive into
    /// none.
    /// </summary>
    public static Option<T> GetOrAddComponent<T>(this SceneObject? sceneObject) where T : Component, new() =>
        sceneObject == null ? default : (sceneObject.Get<T>() ?? sceneObject.AddNew<T>()).FilterNull();

    public static Option<T> GetOrAddComponent<T>(this Transform transform) where T : Component, new() => transform.Object.GetOrAddComponent<T>();

    public static Option<T> GetOrAddComponent<T>(this Component component) where T : Component, new() => component.Object.GetOrAddComponent<T>();

    public static void SetLayerForAllChildren(this SceneObject sceneObject, int layer) => sceneObject.SetLayer(layer);

    public static void SetLayerForAllChildren(this Transform transform, int layer) => transform.Object.SetLayer(layer);

    public static void DestroyChildren(this SceneObject sceneObject)
    {
        // Runs from the end, so the indexes still to come stay valid if a child leaves the list as
        // it is destroyed.
        for (int i = sceneObject.Children.Count - 1; i >= 0; i--) sceneObject.Children[i].Destroy();
    }

    public static void DestroyChildren(this Transform transform) => transform.Object.DestroyChildren();

    /// <summary>Calls the action after each interval of game time, as often as told or for as long as the object lives.</summary>
    public static void InvokeRepeating(this SceneObject sceneObject, TimeSpan interval, Action action, Option<int> count) =>
        InvokeRepeatingAsync(action, interval, count, sceneObject.DestroyToken).Forget();

    public static void InvokeRepeating(this Component behaviour, TimeSpan interval, Action action, Option<int> count) =>
        behaviour.Object.InvokeRepeating(interval, action, count);

    public static void InvokeRepeating(this Component behaviour, TimeSpan interval, Action action, int count) =>
        behaviour.Object.InvokeRepeating(interval, action, count.ToOption());

    public static void InvokeAfter(this SceneObject sceneObject, TimeSpan interval, Action action) =>
        sceneObject.InvokeRepeating(interval, action, 1.ToOption());

    public static void InvokeAfter(this Component behaviour, TimeSpan interval, Action action) => behaviour.Object.InvokeAfter(interval, action);

    private static async Task InvokeRepeatingAsync(Action action, TimeSpan interval, Option<int> count, CancellationToken ct)
    {
        // A zero delay ends at once, so an endless loop with one would never let go of the thread;
        // it takes a frame per call instead. With a limit of 3 and no interval, the calls follow
        // each other without that wait.
        bool neverWaits = interval <= TimeSpan.Zero && !count.HasValue;
        for (int counter = 0; !ct.IsCancellationRequested && count.Match(limit => counter < limit, static () => true); counter++)
        {
            if (neverWaits) await Wait.NextFrame(ct);
            else await interval.ToTaskDelay(ct);
            // The wait comes first, so the first call falls one interval after the start. An
            // exception from the action ends the loop.
            action();
        }
    }
}
