using Quandrel.Benchmarks;
using Quandrel.Runtime;

if (args is ["first-picture", var what]) return FirstPicture.Show(what == "game");
if (args is ["visits"]) return Visits.Play();
if (args is ["pictures"]) return GamePictures.Tell();

var table = new Table();
Updates.Measure(table);
Restaurant.Measure(table);
Crowd.Measure(table);
Coins.Measure(table);
Garbage.Measure(table);
Saving.Measure(table);
Household.Measure(table);
foreach (var game in GameBenchmark.All) game.Measure(table);
Drawing.Measure(table);
GamePictures.Measure(table);
FirstPicture.Measure(table);
Visits.Measure(table);
table.Print();
return 0;
