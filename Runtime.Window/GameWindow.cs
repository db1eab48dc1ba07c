namespace Quandrel.Runtime.Window;

using System.Diagnostics;
using Raylib_cs;

/// <summary>
/// The window in which a world is played and seen. The game keeps its shape, between 9:16 and 3:4, in the middle; its sky and its
/// backdrops go on beside it. There is one window to a process.
/// </summary>
public sealed class GameWindow : IDisposable
{
    private const float ShareOfMonitor = .86f;
    private const double MinimisedRest = .1;
    private const int MostPolls = 50;

    /// <summary>Seconds between two looks at mouse and keys. The library keeps no queue: what is shorter would be lost.</summary>
    private const double LongestDeafness = .002;

    /// <summary>Where the screen sets the pace, handing over a picture takes until it is shown: better to wait before, and listen.</summary>
    private const double LeastFrame = .012;

    /// <summary>So many are played before the first picture, however long the window took to open.</summary>
    private const int FirstFrames = 2;

    private readonly WindowHands mouseAndKeys = new();
    private readonly Painter painter;
    private readonly PictureWait drawing;
    private readonly Action listen;
    private Photo? photo;
    private FramePace pace;
    private ViewArea view;
    private long lastTime = Stopwatch.GetTimestamp(), lastPicture;
    private bool wasFocused = true, isClosing, isShown;

    /// <param name="height">In points of the screen; 0 = most of the monitor.</param>
    /// <param name="isHidden">For those who only take pictures.</param>
    public GameWindow(string title, int height = 0, bool isHidden = false)
    {
        ThreadPool.QueueUserWorkItem(static _ => Typeface.Shared.Index(' '));       // the letters are made while the window opens
        WindowLog.Connect();
        var softEdges = GraphicsCard.IsPluggedIn ? ConfigFlags.Msaa4xHint : 0;      // without a card they take half of the time
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | softEdges | ConfigFlags.VSyncHint | ConfigFlags.HighDpiWindow | ConfigFlags.HiddenWindow);
        int first = height > 0 ? height : 960;
        Raylib.InitWindow(ViewArea.LeastWidth(first), first, title);
        if (!Raylib.IsWindowReady()) throw new InvalidOperationException("No window could be opened.");
        WindowLog.IsOpen = true;
        Raylib.SetExitKey(KeyboardKey.Null);        // Escape belongs to the game
        Raylib.SetWindowMinSize(270, 480);
        if (height == 0) FillMonitor();
        painter = new() { IsPlain = !GraphicsCard.IsDrawing };
        if (painter.IsPlain) GraphicsCard.KeepMemory();
        drawing = new();
        listen = Listen;
        isShown = isHidden;
        view = ViewArea.Fit(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    /// <summary>What the last picture cost.</summary>
    public (int Calls, int Triangles) Cost => painter.Cost;

    /// <summary>Mouse and keyboard stay out, because a script plays.</summary>
    public bool IsOnlyWatched { get; init; }

    /// <summary>Plays and draws the world until the window is closed or the token fires.</summary>
    public void Run(World world, CancellationToken ct = default)
    {
        world.Clock.FollowsComputer = true;
        world.Get<Clipboard>().Copied += Raylib.SetClipboardText;
        if (!IsOnlyWatched) mouseAndKeys.WatchClicks();
        lastTime = Stopwatch.GetTimestamp() - FirstFrames * Stopwatch.Frequency / WorldClock.FramesPerSecond;
        while (world.ExitCode is null && !ct.IsCancellationRequested)
        {
            if (isClosing && MayClose(world)) return;
            isClosing = false;
            Turn(world);
        }
    }

    /// <summary>Draws what the world shows now, without playing a frame: for those who step it themselves.</summary>
    public void Show(World world)
    {
        view = FitView();
        painter.Draw(world, view.Widened);
        HandOver();
        Raylib.PollInputEvents();
    }

    /// <summary>Writes what the game view shows now as a PNG file, whatever the window's size.</summary>
    /// <param name="height">Pixels of the file from top to bottom; it is drawn twice as large and halved, for smooth edges.</param>
    /// <param name="isPlain">As it is seen without a graphics card.</param>
    /// <returns>False if nothing but sky is in it.</returns>
    public bool TakePicture(World world, string file, int height = 960, bool isPlain = false)
    {
        int width = (int)MathF.Round(height * GameView.Width / GameView.Height);
        var area = new ViewArea(0, 0, width * 2, height * 2);
        photo ??= new();
        bool wasPlain = painter.IsPlain;
        painter.IsPlain = isPlain;
        painter.Complete(area);
        bool showsSomething = photo.Take(area, () => painter.Draw(world, area), file);
        painter.IsPlain = wasPlain;
        return showsSomething;
    }

    /// <summary>Who still has a question wants it to be seen.</summary>
    private static bool MayClose(World world)
    {
        if (world.Get<Attention>().MayClose()) return true;
        if (Raylib.IsWindowMinimized()) Raylib.RestoreWindow();
        return false;
    }

    /// <summary>One round: play the frames that are due, draw once, and hear all the while what the player does.</summary>
    private void Turn(World world)
    {
        Listen();
        Watch(world);
        if (Raylib.IsWindowMinimized())
        {
            Raylib.WaitTime(MinimisedRest);
            lastTime = Stopwatch.GetTimestamp();
            return;
        }

        if (mouseAndKeys.TakeWishToFillScreen()) Raylib.ToggleBorderlessWindowed();
        view = FitView();
        long now = Stopwatch.GetTimestamp();
        int due = pace.Due(Stopwatch.GetElapsedTime(lastTime, now).TotalSeconds);
        lastTime = now;
        if (due == 0)
        {
            ListenUntil(now, pace.Wait);
            return;
        }

        for (; due > 0; due--)
        {
            world.Step();
            Listen();
        }

        painter.Draw(world, view.Widened, listen);
        drawing.Pass(listen);
        ListenUntil(lastPicture, LeastFrame);
        HandOver();
    }

    /// <summary>The window opens with its first picture in it.</summary>
    private void HandOver()
    {
        Raylib.SwapScreenBuffer();
        lastPicture = Stopwatch.GetTimestamp();
        if (isShown || painter.Cost.Calls == 0) return;
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        Raylib.SwapScreenBuffer();
        isShown = true;
    }

    private void ListenUntil(long since, double seconds)
    {
        for (double left; (left = seconds - Stopwatch.GetElapsedTime(since).TotalSeconds) > 0; Listen())
            Raylib.WaitTime(Math.Min(left, LongestDeafness));
    }

    /// <summary>Each poll forgets what the one before it saw, the pressed close button as well.</summary>
    private void Listen()
    {
        long asked = Stopwatch.GetTimestamp();
        Raylib.PollInputEvents();
        isClosing |= Raylib.WindowShouldClose();
        if (!IsOnlyWatched) mouseAndKeys.Pass(Input.Hands, view, asked);
    }

    private static ViewArea FitView()
    {
        var area = ViewArea.Fit(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        GameView.Resize(area.Width, area.Height, area.X);
        return area;
    }

    /// <summary>Tells the game when the player turns away. A minimised window gets one last frame, then the game stands still.</summary>
    private void Watch(World world)
    {
        if (!isShown) return;
        var attention = world.Get<Attention>();
        bool isFocused = Raylib.IsWindowFocused(), isMinimised = Raylib.IsWindowMinimized();
        if (wasFocused && !isFocused && !IsOnlyWatched) Input.Hands.LetGo();
        wasFocused = isFocused;
        attention.HasFocus.Value = isFocused;
        if (attention.IsPaused.Value == isMinimised) return;
        attention.IsPaused.Value = isMinimised;
        if (isMinimised) world.Step();
    }

    public void Dispose() => Raylib.CloseWindow();

    private static void FillMonitor()
    {
        int monitor = Raylib.GetCurrentMonitor(), height = (int)(Raylib.GetMonitorHeight(monitor) * ShareOfMonitor);
        if (height < 480) return;
        var corner = Raylib.GetMonitorPosition(monitor);
        int width = ViewArea.LeastWidth(height);
        Raylib.SetWindowSize(width, height);
        for (int i = 0; i < MostPolls && Raylib.GetScreenHeight() != height; i++)       // the first picture must not be cut to the old size
        {
            Raylib.WaitTime(LongestDeafness);
            Raylib.PollInputEvents();
        }

        Raylib.SetWindowPosition(
            (int)corner.X + (Raylib.GetMonitorWidth(monitor) - width) / 2, (int)corner.Y + (Raylib.GetMonitorHeight(monitor) - height) / 2);
    }
}
