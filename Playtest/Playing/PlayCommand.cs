/*
 * Turns the command line into a PlayRun, or prints the names of the play-throughs if none is
 * given. They are found by reflection, so a new one needs no registration, only to be a public,
 * concrete subclass of Playthrough.
 */
namespace Quandrel.Playtest;

using System.Globalization;

/// <summary>Lists the play-throughs, or runs one.</summary>
internal static class PlayCommand
{
    private static IEnumerable<Type> All => typeof(Playthrough).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(Playthrough)) && type is { IsAbstract: false, IsPublic: true })
        .OrderBy(static type => type.Name, StringComparer.Ordinal);

    /// <summary>
    /// Answers with the exit code: 0 after listing, 2 for an unknown name, otherwise whatever the
    /// run returns.
    /// </summary>
    public static int Run(string[] arguments)
    {
        string? name = null, pictures = null, sound = null;
        bool isForPeople = false, isWide = false, checksTexts = false;
        int every = 0;
        for (int i = 0; i < arguments.Length; i++)
        {
            // An option with a value takes the next argument too, hence the ++i, which keeps that
            // value from being read as the name.
            if (arguments[i] == "--pictures" && i + 1 < arguments.Length) pictures = arguments[++i];
            else if (arguments[i] == "--sound" && i + 1 < arguments.Length) sound = arguments[++i];
            else if (arguments[i] == "--every" && i + 1 < arguments.Length) every = int.Parse(arguments[++i], CultureInfo.InvariantCulture);
            else if (arguments[i] == "--texts") checksTexts = true;
            else if (arguments[i] == "--window") isForPeople = true;
            else if (arguments[i] == "--wide") isWide = true;
            else name = arguments[i];
        }

        if (name is null)
        {
            foreach (var type in All) Console.WriteLine(type.Name);
            return 0;
        }

        if (Find(name) is { } found)
            return new PlayRun(found, pictures, isForPeople, isWide) { Every = every, ChecksTexts = checksTexts, Sound = sound }.Run();
        Console.Error.WriteLine($"No play-through is called \"{name}\". ./playtest lists them all.");
        return 2;
    }

    /// <summary>
    /// Ignores case and makes a new instance each time, which needs a constructor without
    /// parameters; null if no name fits.
    /// </summary>
    public static Playthrough? Find(string name) =>
        All.FirstOrDefault(type => type.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } type
            ? (Playthrough)Activator.CreateInstance(type)! : null;
}
