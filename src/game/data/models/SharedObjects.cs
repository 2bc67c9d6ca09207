/*
 * Keeps marks in the device's settings, with copies in memory of the new cards and the invitations
 * to bots. The copies load at first use, and each change to them is written back at once. Card
 * marks and the promotion time have a key per account, while the invitations share one key for the
 * whole device. Reset must therefore run when the account changes: otherwise card ids read for one
 * account would be saved under the key of the next.
 */
using System.Globalization;
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>Small marks kept on the device: cards not looked at yet, invitations just sent, the last promotion shown.</summary>
public static class SharedObjects
{
    private const int oneDay = 86400;

    private static readonly NewCards fruits = new("FruitsNew_"), mushrooms = new("ChampisNew_");
    private static List<string>? invitations;

    /// <summary>When the last promotion popped up for this account.</summary>
    public static int LastPopupPromo
    {
        get => DeviceStore.Settings.GetInt(AccountKey("LastPopupPromo_"));
        set
        {
            DeviceStore.Settings.Set(AccountKey("LastPopupPromo_"), value);
            DeviceStore.Settings.Save();
        }
    }

    /// <summary>Drops the marks of new cards from memory: they are read again for the account that is signed in by then.</summary>
    public static void Reset()
    {
        fruits.Forget();
        mushrooms.Forget();
    }

    /// <summary>
    /// Clears memory only: the stored marks and invitations stay on the device and load again at
    /// the next use.
    /// </summary>
    public static void Forget()
    {
        Reset();
        invitations = null;
    }

    public static bool IsNouvelleCarte(int id, bool isChampi) => GetNewCards(isChampi).Ids.Contains(id);

    public static void AjouteFruitNew(int id) => AjouterCarteNew(id, isChampi: false);

    public static void AjouteChampiNew(int id) => AjouterCarteNew(id, isChampi: true);

    /// <summary>
    /// A card that is already marked returns early, so it is not listed twice and one Remove in
    /// ValiderCarte is enough to unmark it.
    /// </summary>
    public static void AjouterCarteNew(int id, bool isChampi)
    {
        if (IsNouvelleCarte(id, isChampi)) return;
        GetNewCards(isChampi).Ids.Add(id);
        GetNewCards(isChampi).Save();
    }

    public static void ValiderCarte(int id, bool isChampi)
    {
        // Remove gives false for a card without a mark, and then nothing is written.
        if (GetNewCards(isChampi).Ids.Remove(id)) GetNewCards(isChampi).Save();
    }

    public static int GetFruitNew() => fruits.Ids.Count;

    public static int GetChampiNew() => mushrooms.Ids.Count;

    public static int GetNbNew() => GetFruitNew() + GetChampiNew();

    public static void AddInviteClubIA(int no_joueur)
    {
        GetInvitations().Add(string.Create(CultureInfo.InvariantCulture, $"{no_joueur}_{ModelPrincipal.GetTimeStampDevice()}"));
        // Forced, because the new entry must be stored even when no old one is dropped.
        NettoyerInvites(forceSave: true);
    }

    public static bool HasInviteClubIA(int no_joueur) => GetInvitations().Exists(i => ReadNumber(i, 0) == no_joueur);

    /// <summary>Drops the invitations to bots that are older than a day.</summary>
    private static void NettoyerInvites(bool forceSave = false)
    {
        // With the clock at 1000000 the limit is 913600: an entry of 913599 goes, one of 913600
        // stays. An entry whose time cannot be read counts as 0 and goes too.
        var limit = ModelPrincipal.GetTimeStampDevice() - oneDay;
        if (invitations!.RemoveAll(i => ReadNumber(i, 1) < limit) > 0 || forceSave) Save("InviteClubIA", invitations);
    }

    private static List<string> GetInvitations()
    {
        if (invitations is not null) return invitations;
        invitations = [.. Read("InviteClubIA").OfType<string>()];
        // Comes after the assignment, since NettoyerInvites works on the field and expects it to
        // be filled.
        NettoyerInvites();
        return invitations;
    }

    /// <summary>An entry is "player_time".</summary>
    private static int ReadNumber(string invitation, int position) =>
        int.TryParse(invitation.Split('_').ElementAtOrDefault(position), CultureInfo.InvariantCulture, out var number) ? number : 0;

    private static NewCards GetNewCards(bool isChampi) => isChampi ? mushrooms : fruits;

    private static string AccountKey(string prefix) => string.Create(CultureInfo.InvariantCulture, $"{prefix}{ModelJoueur.IDJoueur}");

    private static JsonList Read(string key) => Json.TryParse(DeviceStore.Settings.GetString(key)) as JsonList ?? [];

    private static void Save<T>(string key, List<T> list)
    {
        DeviceStore.Settings.Set(key, Json.Write(list));
        DeviceStore.Settings.Save();
    }

    private sealed class NewCards(string prefix)
    {
        private List<int>? ids;

        public List<int> Ids => ids ??= Read(AccountKey(prefix)).GetListInt()!;

        public void Save() => SharedObjects.Save(AccountKey(prefix), Ids);

        public void Forget() => ids = null;
    }
}
