/*
 * Provokes one fault per case inside a running frame and checks that it costs one log entry and
 * nothing else. Each case pairs an action with text that the entry must contain. A Script
 * component called the culprit runs the action in its second frame, while a second Script, the
 * witness, counts the frames it receives. Both live in a fresh World, whose log is read after five
 * steps.
 */
namespace Quandrel.Tests.Faults;

using Quandrel.Runtime;
using Xunit;

/// <summary>Whatever is wrong gets one line that names it, and the frame goes on.</summary>
public sealed class BadInputTests
{
    /// <summary>
    /// The key doubles as the name of the test case. The text need only be a part of the entry,
    /// which lets the preference case leave out its temporary folder.
    /// </summary>
    private static readonly Dictionary<string, (Action Do, string Line)> Cases = new()
    {
        ["a missing template"] = (static () => Assets.Instantiate("No/Such"), "No Template has the key \"No/Such\""),
        ["a missing scene"] = (static () => Scenes.Load("No/Scene").Forget(), "No SceneTemplate has the key \"No/Scene\""),
        ["a template that throws"] = (static () => Assets.Instantiate("Broken"), "Template \"Broken\" cannot be built: no such shape"),
        ["a scene that throws"] = (static () => Scenes.Load("Broken Scene").Forget(), "Scene \"Broken Scene\" cannot be built: no such shape"),
        ["an unknown animator value"] = (static () => Dancer.Set("Dance", true), "The animator of \"Dancer\" knows no \"Dance\""),
        ["an unknown animator trigger"] = (static () => Dancer.Trigger("Hop"), "The animator of \"Dancer\" knows no \"Hop\""),
        ["a corrupt preference file"] = (ReadCorruptPreferences, "preferences.json\" cannot be read, and start anew"),
    };

    /// <summary>
    /// Only the names go to xUnit; the test looks up the delegate itself.
    /// </summary>
    public static TheoryData<string> Names => [.. Cases.Keys];

    /// <summary>
    /// Looked up at each use, so a static case reaches the animator of the world that is running
    /// now.
    /// </summary>
    private static Animator Dancer => Scenes.Find<Animator>()!;

    [Theory, MemberData(nameof(Names))]
    public void One_line_names_what_is_wrong_and_the_frame_goes_on(string name)
    {
        using var world = new World();
        Assets.Register("Broken", static () => throw new InvalidDataException("no such shape"));
        Assets.RegisterScene("Broken Scene", static () => throw new InvalidDataException("no such shape"));
        // The state table holds nothing but "Idle", which makes both "Dance" and "Hop" unknown.
        Scenes.Active.Add(new SceneObject("Dancer") { new Animator(new StateTable().Add("Idle")) });
        var (action, line) = Cases[name];
        var after = new Script(static () => { });
        Scenes.Active.Add(new SceneObject("Culprit") { new Script(action) });
        Scenes.Active.Add(new SceneObject("Witness") { after });
        // The fault comes in frame 2, which leaves three more frames for a scene load that nobody
        // awaits to report its failure.
        world.Step(5);
        Assert.Contains(line, Assert.Single(world.Log.Entries).Text);
        // Five frames for the witness mean that not even the frame of the fault was cut short for
        // it.
        Assert.Equal(5, after.Frames);
    }

    private static void ReadCorruptPreferences()
    {
        var folder = Directory.CreateTempSubdirectory("bad-input-");
        string path = Path.Combine(folder.FullName, Preferences.FileName);
        // The JSON breaks off after the colon, so it cannot be parsed; constructing Preferences is
        // enough to read it.
        File.WriteAllText(path, "{ \"volume\": ");
        _ = new Preferences(path);
        folder.Delete(recursive: true);
    }

    /// <summary>Does something in its second frame, and lives on.</summary>
    private sealed class Script(Action action) : Component
    {
        public int Frames { get; private set; }

        protected override void OnUpdate()
        {
            // Counting comes before the action, so an action that throws is not run again in the
            // next frame.
            if (++Frames == 2) action();
        }
    }
}
