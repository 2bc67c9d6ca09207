/*
 * Stacks the chat's items upwards from the newest and keeps the reader's place when heights
 * change. ResizeScroller only raises aPlacer; Suivre then places the items, corrects the scroll,
 * marks which items are in view and looks at the jump buttons every 0.25 s. course holds the
 * scroll range last dealt with, and a difference from Vue.Range.Y tells GarderLeBas that the list
 * has changed size.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

// Where the items lie, and how the list moves. Everything is counted from the bottom, which stays put when the list grows.
public sealed partial class GestionItemsChat
{
    private const float intervalleMessage = 20, dureeDuRepere = 1.5f, entreDeuxRegards = 0.25f, loinDuBas = 0.1f, debord = 160;

    private readonly Bouton btnDescente, boutonGotoDon;
    private Abs_Chat_item? avantLesNouveaux;
    private float LastTimeDansClan, prochainRegard;
    private float total, course;
    private bool aPlacer;

    /// <summary>How far back in time the list is, in pixels.</summary>
    public float Recul
    {
        // 0 is the bottom. With a range of 1000, setting 300 puts the offset at 700.
        get => Vue.Range.Y - Hauteur;
        private set
        {
            course = Vue.Range.Y;
            Vue.Offset = new(0, course - value);
        }
    }

    /// <summary>However many items ask, they are placed once, at the end of the frame.</summary>
    public static void ResizeScroller() => instance?.aPlacer = true;

    /// <param name="secured">Only while the button for it is shown.</param>
    public static void RetourEnBas(bool secured)
    {
        if (instance is { } chat && (!secured || !chat.btnDescente.IsOutOfReach)) chat.GotoPos(0, 0.25f);
    }

    public static void RetourEnBasDirect() => instance?.GotoPos(0, duree: 0);

    public static void ReplaceAfterKB() => instance?.MonGestionPlacement();

    public static void EnvoiMessageRetourEnBas()
    {
        // The items are placed first, so that the jump works with the range that includes the new
        // message.
        ReplaceAfterKB();
        RetourEnBas(secured: false);
    }

    public static void OnResolutionChanged()
    {
        ResizeScroller();
        RetourEnBasDirect();
    }

    protected override void Suivre()
    {
        if (aPlacer) MonGestionPlacement();
        GarderLeBas();

        var (bas, haut) = (Recul - debord, Recul + Height + debord);
        // An item's Y is its top edge. It counts as in view up to 160 pixels beyond either end, so
        // it is ready before it scrolls in.
        foreach (var item in mesChats) item.EnVue = item.Y > bas && item.Y - item.size < haut;
        if (Time.Now >= prochainRegard) ManageBoutonDownChat();
    }

    private static Bouton BoutonDeSaut(string nom, float rotation, Action sauter)
    {
        var bouton = Bouton.Carre("clan/chevron", Teinte.Violet, sauter);
        bouton.Name = nom;
        bouton.Dessus.Rotation = rotation;
        bouton.IsOutOfReach = true;
        bouton.Look.Alpha = 0;
        return bouton;
    }

    private static void ChangeEtatBouton(Bouton bouton, bool montre)
    {
        // IsOutOfReach is the opposite of shown, so unequal values mean that the button is already
        // as asked.
        if (bouton.IsOutOfReach != montre) return;

        bouton.IsOutOfReach = !montre;
        bouton.FadeAllTo(montre ? 1 : 0, 0.15f);
    }

    private void MonGestionPlacement()
    {
        aPlacer = false;
        MarquerLesNouveaux();
        // A size of 0 asks for removal, while SansPlace keeps the item without giving it room.
        // FindAll makes a list of its own, so Retirer can change mesChats during the loop.
        foreach (var item in mesChats.FindAll(static item => item.size == 0)) Retirer(item);

        var avant = total;
        total = 0;
        // The newest item is last and lies lowest. For an older item of 100 and a newest of 60,
        // the tops are at 200 and 80, and the total is 220.
        for (var i = mesChats.Count - 1; i >= 0; i--)
        {
            if (mesChats[i].size == Abs_Chat_item.SansPlace) continue;

            total += intervalleMessage + mesChats[i].size;
            mesChats[i].Placer(total);
        }

        total += intervalleMessage;
        // The profile bubble took its height from an item that may now have moved.
        if (total != avant) Bulle.CloseInfobulle();
        personne.Active = mesChats.Count == 0;
        GarderLeBas();
    }

    // The marker outlasts the moment at which its messages count as read.
    private void MarquerLesNouveaux()
    {
        var dernierLu = ModelInfoClub.GetLastMessageRead();
        // dernierLu is an index: with 5 items and a value of 2, the marker goes on the last of the
        // first three that takes room. Once all is read, it stays for another 1.5 s.
        if (dernierLu >= 0 && dernierLu < mesChats.Count - 1)
        {
            LastTimeDansClan = Time.Now;

            // The marker belongs to the last item read that takes room: on a fulfilled request, which is hidden, nobody would see it.
            Marquer(mesChats.Take(dernierLu + 1).LastOrDefault(static item => item.size != Abs_Chat_item.SansPlace));
        }
        else if (Time.Now > LastTimeDansClan + dureeDuRepere) Marquer(null);
    }

    private void Marquer(Abs_Chat_item? item)
    {
        if (item == avantLesNouveaux || item is { isDestroyed: true }) return;

        avantLesNouveaux?.CacheNewMessage();
        avantLesNouveaux = item;
        item?.AfficheNewMsg();
    }

    private void GarderLeBas()
    {
        // Measured against the old range, before the new height alters it. At 300 back in a range
        // of 1000, growth to 1200 moves the offset from 700 to 900, and the same messages stay in
        // sight.
        var recul = course - Hauteur;
        Vue.Content.Height = Math.Max(total, Height);
        if (Vue.Range.Y == course) return;

        // While the list is held its offset is left alone, and only the new range is noted.
        if (Vue.IsHeld) course = Vue.Range.Y;
        else Recul = Math.Min(recul, Vue.Range.Y);
    }

    private void GotoPos(float recul, float duree)
    {
        recul = Math.Clamp(recul, 0, Vue.Range.Y);
        // Leftover momentum or an earlier jump would pull against the new one.
        Vue.Velocity = default;
        Vue.Content.KillTweens();
        if (duree > 0) Tween.Number(Recul, recul, duree, pas => Recul = pas, Ease.OutQuart, Vue.Content);
        else Recul = recul;
    }

    private void GotoNextDemandeFruit()
    {
        // The oldest items come first, so the last match is the nearest request whose top is above
        // the view. The jump leaves it 20 pixels below the upper edge.
        var suivante = mesChats.FindLast(item => item is Item_Chat_DemanderFruits { isClickable: true } && item.posy > Recul + Height);
        if (suivante is not null) GotoPos(suivante.posy + intervalleMessage - Height, 0.15f);
    }

    private void ManageBoutonDownChat()
    {
        prochainRegard = Time.Now + entreDeuxRegards;
        // Over a range of 2000, the button shows from more than 200 pixels back, and only with at
        // least three items.
        ChangeEtatBouton(btnDescente, mesChats.Count > 2 && course > 0 && Recul > loinDuBas * course);
        ChangeEtatBouton(boutonGotoDon, montre: false);
    }
}
