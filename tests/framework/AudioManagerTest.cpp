/*
 * Runs the audio manager through simulated frames and checks which channels it takes, when they
 * end and what mutes them. PlaySound() hands out a channel, held as a child object of the manager,
 * that is used again once its sound is over. Music goes through a channel that StopAllSound() and
 * the mute switch for sounds leave alone.
 */
#include <gtest/gtest.h>

#include "game/framework/AudioManager.h"

using Framework::SoundChannel;

namespace {

class AudioManagerTest : public testing::Test {
 protected:
  void SetUp() override { audio = World::NewObject("audio").Add<AudioManager>(); }
  void TearDown() override {
    Clock::SetTimeScale(1);
    World::Clear();
  }

  // Counts frames, not game time, so it runs equally many at time scale 0.
  static void Wait(float seconds) {
    for (float time = 0; time < seconds; time += Clock::kFrame) World::Frame();
  }

  Ref<AudioManager> audio;
};

TEST_F(AudioManagerTest, EveryNameHasAClip) {
  for (const auto& [sound, name] : EnumNames<ESound>::All()) {
    if (sound == ESound::None) continue;
    EXPECT_EQ(audio->GetSoundAudioClip(sound).Name(), name);
    EXPECT_GT(audio->GetSoundAudioClip(sound).Length(), 0) << name;
  }
  for (const auto& [music, name] : EnumNames<EMusic>::All()) {
    if (music == EMusic::None) continue;
    EXPECT_GT(audio->GetMusicAudioClip(music).Length(), 0) << name;
  }
  EXPECT_FALSE(audio->GetSoundAudioClip(ESound::None));
}

TEST_F(AudioManagerTest, ChannelsAreUsedAgainOnceTheirClipsAreOver) {
  SoundChannel& first = audio->PlaySound(ESound::SFX_Tap);
  // The third argument is a delay: this tap is still due at 0.4 s, when the first is over, and
  // done by 0.8 s.
  SoundChannel& second = audio->PlaySound(ESound::SFX_Tap, 1, 0.5f);
  EXPECT_NE(&first, &second);
  EXPECT_NE(&first, &audio->PlaySound(ESound::None));
  Wait(0.4f);
  EXPECT_FALSE(first.IsPlay);
  EXPECT_TRUE(audio->IsSoundPlaying(ESound::SFX_Tap));
  EXPECT_EQ(&first, &audio->PlaySound(ESound::SFX_Win));
  // The two taps and the None sound made three channels; the win sound took the first one again.
  EXPECT_EQ(audio->Object().ChildCount(), 3);
  Wait(0.4f);
  EXPECT_FALSE(audio->IsSoundPlaying(ESound::SFX_Tap));
}

TEST_F(AudioManagerTest, LoopsStopWhenToldOrWhenTheirGameTimeIsUp) {
  // Ends after 1 s of game time: 0.5 of delay and 0.5 of playing. The 1.5 s at time scale 0 don't
  // count, so it plays at 0.9 and is over at 1.1.
  SoundChannel& timed = audio->PlaySound(ESound::SFX_Frying, 1, 0.5f, true, true, 0.5f);
  Clock::SetTimeScale(0);
  Wait(1.5f);
  EXPECT_TRUE(timed.IsPlay);
  Clock::SetTimeScale(1);
  Wait(0.9f);
  EXPECT_TRUE(timed.IsPlay);
  Wait(0.2f);
  EXPECT_FALSE(timed.IsPlay);

  // A stopped channel keeps nothing of its old end.
  audio->PlaySound(ESound::SFX_Frying, 1, 0, true, true, 0.5f).Stop();
  AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Frying, true);
  AudioHelper::PlaySoundIfNotPlaying(ESound::SFX_Frying, true);
  // The stopped channel was taken again, and the second call added nothing because the sound was
  // already playing. An end left over from the 0.5 s loop would silence it during the wait.
  EXPECT_EQ(audio->Object().ChildCount(), 1);
  Wait(9);
  EXPECT_TRUE(audio->IsSoundPlaying(ESound::SFX_Frying));
  audio->StopSound(ESound::SFX_Frying);
  EXPECT_FALSE(timed.IsPlay || timed.Source->IsPlaying());
}

TEST_F(AudioManagerTest, TheNextTrackTakesThePlaceOfTheLast) {
  auto& channel = audio->PlayMusic(EMusic::BGM_Main, 1);
  // The source still plays right after this, and the next track takes over the same channel.
  audio->StopMusic(EMusic::BGM_Main);
  EXPECT_TRUE(channel.Source->IsPlaying());
  EXPECT_EQ(&audio->PlayMusic(EMusic::BGM_Gameplay_3, 0.5f), &channel);
  EXPECT_EQ(channel.Source->Clip().Name(), "BGM_Gameplay_3");
  audio->StopAllSound();
  EXPECT_TRUE(channel.Source->IsPlaying());
}

TEST_F(AudioManagerTest, SwitchesHoldForWhatPlaysAndWhatWillPlay) {
  SoundChannel& before = audio->PlaySound(ESound::SFX_Win);
  auto& music = audio->PlayMusic(EMusic::BGM_Main, 1);
  audio->SetIsMuteSound(true);
  EXPECT_TRUE(before.IsMute());
  EXPECT_FALSE(music.IsMute());
  EXPECT_TRUE(audio->PlaySound(ESound::SFX_Tap).IsMute());
  // So they do for sounds of the engine's own, such as those of clips.
  PlayOnce(SoundClip("SFX_Cut"));
  EXPECT_TRUE(audio->IsSoundPlaying(ESound::SFX_Cut));
}

}  // namespace
