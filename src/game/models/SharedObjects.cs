/*
 * Keeps small lists in Memoire.Reglages as JSON text, with a copy in static fields that is loaded
 * on first use. The marks of cards and the time of the last promotion have the player's number in
 * their key, so accounts on one device stay apart; the invitations share one key. Each change
 * writes the whole list back at once. The copies do not notice a change of account, so Reset must
 * run then, with no question about cards between it and the new IDJoueur.
 */
using System.Globalization;
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>Small marks kept on the device: cards not looked at yet, invitations just sent, the last promotion shown.</summary>
public static class SharedObjects
{
    private const int unJour = 86400;

    /// <summary>
    /// The prefix is completed by the account: player 42 has "FruitsNew_42" and "ChampisNew_42".
    /// </summary>
    private static readonly CartesNouvelles fruits = new("FruitsNew_"), champis = new("ChampisNew_");
    /// <summary>
    /// Null means not loaded yet; an empty list means loaded, with no invitation.
    /// </summary>
    private static List<string>? invites;

    /// <summary>When the last promotion popped up for this account.</summary>
    public static int LastPopupPromo
    {
        get => Memoire.Reglages.GetInt(CleDuCompte("LastPopupPromo_"));
        set
        {
            Memoire.Reglages.Set(CleDuCompte("LastPopupPromo_"), value);
            Memoire.Reglages.Save();
        }
    }

    /// <summary>The next question reads the marks of the account that is signed in by then.</summary>
    public static void Reset()
    {
        // The invitations stay, as their key names no account and the loaded list remains the
        // right one.
        fruits.Oublier();
        champis.Oublier();
    }

    public static void Reinitialiser()
    {
        // Only the copies in memory go; the stored text is not touched here.
        Reset();
        invites = null;
    }

    public static bool IsNouvelleCarte(int id, bool isChampi) => Cartes(isChampi).Ids.Contains(id);

    public static void AjouteFruitNew(int id) => AjouterCarteNew(id, isChampi: false);

    public static void AjouteChampiNew(int id) => AjouterCarteNew(id, isChampi: true);

    public static void AjouterCarteNew(int id, bool isChampi)
    {
        // A second mark for the same card would survive ValiderCarte, which removes one entry, and
        // would count twice in the badge numbers.
        if (IsNouvelleCarte(id, isChampi)) return;
        Cartes(isChampi).Ids.Add(id);
        Cartes(isChampi).Enregistrer();
    }

    public static void ValiderCarte(int id, bool isChampi)
    {
        // Remove answers false for a card that has no mark, which spares a useless write.
        if (Cartes(isChampi).Ids.Remove(id)) Cartes(isChampi).Enregistrer();
    }

    public static int GetFruitNew() => fruits.Ids.Count;

    public static int GetChampiNew() => champis.Ids.Count;

    public static int GetNbNew() => GetFruitNew() + GetChampiNew();

    public static void AddInviteClubIA(int no_joueur)
    {
        // Player 42 invited at 1000000 gives "42_1000000"; Nombre reads the two halves back by
        // position.
        Invites().Add(string.Create(CultureInfo.InvariantCulture, $"{no_joueur}_{ModelPrincipal.GetTimeStampDevice()}"));
        // The save is forced because an added entry is not a removal: without it, the list would
        // be written only when an old invitation happened to expire.
        NettoyerInvites(forceSave: true);
    }

    public static bool HasInviteClubIA(int no_joueur) => Invites().Exists(i => Nombre(i, 0) == no_joueur);

    /// <summary>Invitations to players of the house count for a day.</summary>
    private static void NettoyerInvites(bool forceSave = false)
    {
        // With the clock at 1000000 the limit is 913600: an entry of 913600 stays, one of 913599
        // goes. An entry without a readable time counts as 0 and goes too.
        var limite = ModelPrincipal.GetTimeStampDevice() - unJour;
        if (invites!.RemoveAll(i => Nombre(i, 1) < limite) > 0 || forceSave) Enregistrer("InviteClubIA", invites);
    }

    private static List<string> Invites()
    {
        if (invites is not null) return invites;
        // The field is filled before the cleaning, which works on the field itself and would fail
        // on null.
        invites = [.. Lire("InviteClubIA").OfType<string>()];
        NettoyerInvites();
        return invites;
    }

    /// <summary>An entry is "player_time".</summary>
    private static int Nombre(string invite, int position) =>
        int.TryParse(invite.Split('_').ElementAtOrDefault(position), CultureInfo.InvariantCulture, out var nombre) ? nombre : 0;

    private static CartesNouvelles Cartes(bool isChampi) => isChampi ? champis : fruits;

    private static string CleDuCompte(string prefixe) => string.Create(CultureInfo.InvariantCulture, $"{prefixe}{ModelJoueur.IDJoueur}");

    /// <summary>
    /// Text that does not give a list counts as an empty one, so callers need no null check.
    /// </summary>
    private static JsonList Lire(string cle) => Json.TryParse(Memoire.Reglages.GetString(cle)) as JsonList ?? [];

    private static void Enregistrer<T>(string cle, List<T> liste)
    {
        Memoire.Reglages.Set(cle, Json.Write(liste));
        Memoire.Reglages.Save();
    }

    private sealed class CartesNouvelles(string prefixe)
    {
        private List<int>? ids;

        /// <summary>
        /// The key is built at the first read, so the list belongs to the account signed in at that
        /// moment and stays until Oublier.
        /// </summary>
        public List<int> Ids => ids ??= Lire(CleDuCompte(prefixe)).GetListInt()!;

        /// <summary>
        /// The key is built anew here: a list loaded for one account and saved after a switch would
        /// land under the other, unless Oublier came between.
        /// </summary>
        public void Enregistrer() => SharedObjects.Enregistrer(CleDuCompte(prefixe), Ids);

        public void Oublier() => ids = null;
    }
}
