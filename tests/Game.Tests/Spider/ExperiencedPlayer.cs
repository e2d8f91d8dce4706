namespace Game.Tests.Spider;

internal static class ExperiencedPlayer
{
    /// <summary>So many have been started already.</summary>
    public const int Games = 2;

    extension(SpiderGameManager manager)
    {
        /// <summary>Someone to whom nobody explains the rules after the first deal.</summary>
        public void KnowTheGame()
        {
            if (!manager.isFreshInstall) return;
            var storage = new KDRDictionaryStorage();
            storage.SetInt("NumGamesEverPlayed", Games);
            manager.gameLogic.stats.LoadMyData(storage);
        }
    }
}
