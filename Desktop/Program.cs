using Quandrel.Application;
using Quandrel.Desktop;
using Quandrel.Runtime;
using Quandrel.Runtime.Window;

using var world = new World();
world.Log.ToConsole = true;
world.Log.OpenFile(Path.Combine(Product.DataFolder, "log.txt"));
using var window = new GameWindow(Product.Name);
AllContent.Register();
window.Run(world);
