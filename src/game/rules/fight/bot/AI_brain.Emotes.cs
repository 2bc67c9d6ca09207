/*
 * Decides when the bot sends an emote and which one. Deaths, the player's emotes and the end of
 * the match each lead to CallEmoteIA, which applies the common limits, lets GetRandomMoquerie draw
 * by weight and sends the result. The static fields last for one match, so ReinitEmotes must run
 * before the next. Without a taunt profile the bot answers neither emotes nor deaths.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Game.Fight;

// The bot taunts and sulks like a player.
public static partial class AI_brain
{
    private enum CasDemandeEmoji
    {
        Tour,
        Fruit,
    }

    /// <summary>
    /// For the player's first four emotes; from the fifth on the factor is 1.05.
    /// </summary>
    private static readonly float[] amplifications = [1.5f, 1.25f, 1.2f, 1.15f];

    private static int nbEmotesJ1;
    private static float LastEmoteTime;
    private static float LastSending;
    private static int NBemotesFinActuel;
    private static bool JustOver;

    /// <summary>The weights of its emotes, chosen at its first taunt and kept for the match.</summary>
    private static int[]? papaEmote;

    private static MoquerieIA? Taunts => ParamsPartie.PartiesAdversaire.FirstOrDefault()?.moqueriesIA;
    private static bool IsMute => ModelJoueur.is_tuto || Quillvexs_Client.type_de_partie == TypeDePartie.entrainement;
    private static int NbMoquerieFinGagne => Taunts?.pourcentage_profil?.victoire ?? 0;

    private static int NbMoquerieFinPerd => Taunts?.pourcentage_profil?.defaite ?? 0;

    /// <summary>
    /// The bot is the second side. A draw counts as lost.
    /// </summary>
    private static bool isWinner => PartieController.StarP2 > PartieController.StarP1;

    public static void InitAI()
    {
        ReinitEmotes();
        UpdateTauxReponse();
    }

    internal static void ReinitEmotes()
    {
        nbEmotesJ1 = 0;
        NBemotesFinActuel = 0;
        JustOver = false;
        papaEmote = null;
        LastEmoteTime = LastSending = 0;
    }

    public static void UpdateTauxReponse() => Taunts?.pourcentage_profil?.UpdateTauxReponse();

    /// <summary>Lets the bot answer an emote of the player, now and then.</summary>
    public static void CallEmojiReponse()
    {
        if (Taunts?.pourcentage_profil is not { } profile) return;

        profile.Amplify(nbEmotesJ1 < amplifications.Length ? amplifications[nbEmotesJ1] : 1.05f);
        nbEmotesJ1++;
        if (profile.TauxReponse >= GameRandom.Between(0, 100)) CallEmoteIA(isWinner);
    }

    public static void DoEmoteCasMortFruit(bool isleft, int cout) => ReactToDeath(isleft, CasDemandeEmoji.Fruit, cout);

    public static void DoEmoteMortTour(bool isleft, int cout) => ReactToDeath(isleft, CasDemandeEmoji.Tour, cout);

    private static void ReactToDeath(bool isleft, CasDemandeEmoji occasion, int nectar)
    {
        if (!PartieController.isIA || Taunts?.pourcentage_profil is not { } profile) return;

        // A tower's chance is taken as it stands, a fighter's grows with its cost: at 6 nectar and
        // a gain_unite of 40 it is 6 / 12 * 40 = 20 percent.
        var chance = (occasion, isleft) switch
        {
            (CasDemandeEmoji.Tour, true) => profile.gain_tour,
            (CasDemandeEmoji.Tour, false) => profile.perte_tour,
            (_, true) => nectar / 12f * profile.gain_unite,
            (_, false) => nectar / 12f * profile.perte_unite,
        };
        if (GameRandom.Between(0f, 100) < chance) CallEmoteIA(isleft);
    }

    /// <summary>Sends an emote of the bot: a taunt, or a sulk.</summary>
    public static void CallEmoteIA(bool isMocking)
    {
        // Only the device that acts as game server sends, and at most once in two seconds.
        if (IsMute || Time.Now - LastSending < 2 || !MultiplayerEventsManager.IsGameServer) return;

        var emote = GetRandomMoquerie(isMocking);
        // The weights may date from before the end and still hold tears, so they are refused here
        // again.
        if (emote == Emotes.Crying && PartieController.Stop) return;

        LastEmoteTime = Time.Now - GameRandom.Between(-0.8f, 0.8f);
        LastSending = Time.Now;
        MultiplayerEventsManager.SendEmote(false, emote);
    }

    private static int GetRandomMoquerie(bool isMocking)
    {
        papaEmote ??= Weights(isMocking ? Taunts?.gain : Taunts?.perte, withoutTears: isMocking || PartieController.Stop);
        // Each weight is taken off the draw until nothing is left: with weights 0, 3, 5 a draw of
        // 4 leaves 4, 1, -4 and picks index 2. A weight of 0 is passed over even when the draw is
        // 0.
        var draw = GameRandom.Between(0, papaEmote.Sum() + 1);
        for (var i = 0; i < papaEmote.Length; i++)
        {
            draw -= papaEmote[i];
            if (papaEmote[i] > 0 && draw <= 0) return i;
        }

        return -1;
    }

    /// <summary>
    /// The index is the number of the emote that is sent, so the order must not change, and tears
    /// are set to 0 instead of being left out.
    /// </summary>
    private static int[] Weights(MoquerieIAEmoji? e, bool withoutTears) => e is null ? [] :
        [withoutTears ? 0 : e.pleur, e.coeur, e.rire, e.colere, e.serpentin, e.pouce, e.pompom, e.langue, e.dormir, e.drapeau_blanc,
            e.victoire, e.sifle];

    /// <summary>Each frame of a match against the bot: paces the emotes that follow its end.</summary>
    public static void ManagerEmotes()
    {
        if (!PartieController.Stop || Math.Abs(Time.Now - LastEmoteTime) < 2) return;

        if (!JustOver)
        {
            JustOver = true;
            LastEmoteTime = Time.Now + GameRandom.Between(1.575f, 3.625f);
            return;
        }

        // Spaces out the tries even when CallEmoteIA sends nothing; such a try still counts
        // towards the limit below.
        LastEmoteTime = Time.Now;
        if (NBemotesFinActuel++ < (isWinner ? NbMoquerieFinGagne : NbMoquerieFinPerd)) CallEmoteIA(isWinner);
    }
}
