/*
 * Lets the game draw and save its card atlas once, then reloads it repeatedly with one of its two
 * files damaged. After each reload every card's picture must have the size it had before the
 * damage.
 */
using System.Numerics;
using Game.CardGame;

namespace BadInput;

/// <summary>The picture of all cards, or the list of what is where in it, as they wait for the next start. The cards must keep their size.</summary>
internal static class CardCache
{
    public const int Cases = 20;

    private static readonly string[] Names = ["CardAtlasLandscape.png", "CardAtlasLandscape.dat"];

    public static void Play(Round round)
    {
        using var computer = new Computer(round, Edition.Spider) { DrawsPictures = true };
        using var player = new Player(computer);
        KDRPlayfield table = Player.Manager.gameLogic.playfield;
        KDRCardAtlasLoaderLogic atlas = table.cardLoader.loaderLogic;
        // The drawing and its save must be finished before the files are read as the intact
        // copies.
        atlas.FinishDrawing();
        atlas.LastSave.Wait();
        Dictionary<string, byte[]> files = Names.ToDictionary(name => name, name => computer.Files.Read(name)!);
        Vector2?[] sizes = Sizes();
        for (int i = 0; i < Cases; i++)
        {
            string damaged = round.Random.Pick(Names);
            // Both files are written anew for each case, so damage does not pile up.
            foreach ((string name, byte[] file) in files) computer.Files.Write(name, name == damaged ? round.Random.MutateBytes(file) : file);
            round.Count($"{damaged} is damaged");

            atlas.LoadForLayout(atlas.Look!);
            player.Wait(0.2f);
            atlas.LastSave.Wait();
            if (!Sizes().SequenceEqual(sizes)) round.Fail("A card has no picture, or one of another size");
        }

        // A card without a picture gives null, which differs from any size.
        Vector2?[] Sizes() => [.. table.deck.myCards.Select(card => table.cardLoader.GetRawFrontImage(card.suit, card.rank)?.Area.Size)];
    }
}
