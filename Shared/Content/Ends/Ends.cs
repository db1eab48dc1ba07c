namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>For screens that tell how something has ended.</summary>
public static class Ends
{
    /// <summary>While this screen is shown, the picture shows them, from the front, between its texts and its keys: <see cref="HeroShot"/>.</summary>
    public static SceneObject About(this SceneObject screen, params SceneObject[] heroes) => screen.About(() => heroes);

    /// <summary>The same for those who are only known when it has ended.</summary>
    public static SceneObject About(this SceneObject screen, Func<IEnumerable<SceneObject>> heroes)
    {
        screen.Get<HeroShot>()?.Remove();
        screen.Add(new HeroShot { Heroes = heroes });
        return screen;
    }
}
