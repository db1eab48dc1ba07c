/*
 * Reads the command line, sets up a world with all content in a throw-away data folder, and has
 * Exhibit place the thing that was asked for. From there either a window runs until it ends, or a
 * hidden one steps the world for a set time and saves a picture. Without a key, or with an unknown
 * one, it prints names instead.
 */
namespace Quandrel.Playtest;

using System.Globalization;
using Quandrel.Application;
using Quandrel.Art;
using Quandrel.Desktop;
using Quandrel.Runtime;
using Quandrel.Runtime.Window;

/// <summary>Shows one scene, template, screen, mesh or icon by itself, in a window or as a picture.</summary>
internal static class Look
{
    private const double PictureTime = 2;

    /// <summary>
    /// Answers with the exit code: 0 if all went well, 1 if errors were logged before a picture was
    /// done, 2 for an unknown key. Of several bare words the last is the key.
    /// </summary>
    public static int Run(string[] arguments)
    {
        string? key = null, picture = null;
        double time = PictureTime;
        bool onlyFinds = false, isWide = false, isPlain = false;
        for (int i = 0; i < arguments.Length; i++)
        {
            if (arguments[i] == "--picture" && i + 1 < arguments.Length) picture = arguments[++i];
            else if (arguments[i] == "--time" && i + 1 < arguments.Length) time = double.Parse(arguments[++i], CultureInfo.InvariantCulture);
            else if (arguments[i] == "--find") onlyFinds = true;
            else if (arguments[i] == "--wide") isWide = true;
            else if (arguments[i] == "--plain") isPlain = true;
            else key = arguments[i];
        }

        var data = Directory.CreateTempSubdirectory("look-");       // what a scene stores belongs to nobody's game
        Product.DataFolder = data.FullName;
        try
        {
            // Comes before the look-up, since Exhibit finds its names in this world. It is
            // disposed on leaving the block, so before the data folder is deleted.
            using var world = Begin();
            if (key is null || !Exhibit.Exists(key))
            {
                Print(key);
                return key is null ? 0 : 2;
            }

            // With --find the exit code alone tells whether the key exists.
            if (onlyFinds) return 0;
            return picture is null ? ShowWindow(world, key) : TakePicture(world, key, picture, time, isWide, isPlain);
        }
        finally { data.Delete(recursive: true); }
    }

    private static World Begin()
    {
        var world = new World();
        world.Log.ToConsole = true;
        AllContent.Register();
        Icons.Use();
        return world;
    }

    private static int TakePicture(World world, string key, string file, double time, bool isWide, bool isPlain)
    {
        using var window = new GameWindow(key, 960, isHidden: true);
        if (isWide) GameView.Resize(720, 960);
        Exhibit.Place(key);
        // The time is rounded down to whole frames, and one is added, so that even a time of 0
        // steps once before the picture.
        world.Step((int)(time * WorldClock.FramesPerSecond) + 1);
        window.TakePicture(world, file, isPlain: isPlain);
        Console.WriteLine($"{file}: {window.Cost.Calls} draw calls, {window.Cost.Triangles} triangles");
        // The picture is written even then; only the exit code tells of the errors.
        return world.Log.Errors == 0 ? 0 : 1;
    }

    private static int ShowWindow(World world, string key)
    {
        using var window = new GameWindow(key);
        Exhibit.Place(key);
        window.Run(world);
        return 0;
    }

    /// <summary>
    /// A wrong key narrows the list to names that contain it in any case: "gift" would find
    /// "Icon/Gift". The complaint goes to the error stream, the names to the normal one.
    /// </summary>
    private static void Print(string? wrong)
    {
        var names = Exhibit.Names();
        if (wrong is not null)
        {
            Console.Error.WriteLine($"Nothing is called \"{wrong}\". ./look lists all that there is.");
            names = names.FindAll(name => name.Contains(wrong, StringComparison.OrdinalIgnoreCase));
        }

        foreach (string name in names) Console.WriteLine(name);
    }
}
