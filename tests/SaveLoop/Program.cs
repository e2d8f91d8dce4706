using Engine.Files;
using Engine.Machine;
using Game.Foundation;

// Saves again and again into the given folder and prints the number of each save that succeeded, until it is killed.
const int Keys = 300;

_ = Task.Run(() =>
{
    Console.In.ReadToEnd(); // ends with the test that started the program
    Environment.Exit(1);
});

using var game = new HeadlessGame(files: new DiskFiles(args[0], args[0]));
var storage = new KDRStorageManager();
for (int save = storage.GetAndReloadStorageReader("").GetInt("0", 0) + 1; ; save++)
{
    KDRIStorageWriter writer = storage.GetAndResetStorageWriter("");
    for (int key = 0; key < Keys; key++) writer.SetInt($"{key}", save);
    if (await storage.WriteStorageValues("")) Console.WriteLine(save);
}
