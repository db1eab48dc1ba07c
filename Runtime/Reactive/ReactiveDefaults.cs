namespace Quandrel.Runtime;

using R3;

/// <summary>Lets reactive streams count the frames and the time of the world that they run in, and logs what their subscribers throw.</summary>
internal static class ReactiveDefaults
{
    private static readonly WorldFrameProvider Frames = new();
    private static readonly WorldTimeProvider Time = new();

    public static void Install()
    {
        ObservableSystem.DefaultFrameProvider = Frames;
        ObservableSystem.DefaultTimeProvider = Time;
        ObservableSystem.RegisterUnhandledExceptionHandler(static error => Log.Error(error, "A subscriber of a stream"));
    }
}
