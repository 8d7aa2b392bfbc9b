#!/usr/bin/env bash
# Plays the program in a real window with real clicks, on a screen of its own, and looks into its saved game.
# play.sh [PROGRAM]     needs Xvfb, openbox and xdotool
set -u
cd "$(dirname "$0")/../.."

room=$(mktemp -d)
program=${1:-}
if [ -z "$program" ]; then
  program=$room/program/Quorvi
  dotnet publish src/Desktop -c Release -o "$room/program" -v q --nologo || exit 1
fi

data=$room/data
log=$data/quorvi.log
mkdir "$data" "$room/run"
export XDG_RUNTIME_DIR=$room/run LANG=C.UTF-8
chmod 700 "$XDG_RUNTIME_DIR"
screen='' manager='' game='' window=''
passed=0 failed=0

finish() {
  for process in $game $manager $screen; do kill -9 "$process" 2>/dev/null; done
  wait 2>/dev/null
  rm -rf "$room"
}
trap finish EXIT

check() { # what, command ...
  local what=$1; shift
  if "$@"; then passed=$((passed + 1)); echo "  ok      $what"
  else failed=$((failed + 1)); echo "  FAILED  $what"; return 1
  fi
}

within() { # seconds, command ...: a busy machine has three times as long
  local end=$((SECONDS + 3 * $1)); shift
  until "$@"; do [ $SECONDS -lt $end ] || return 1; sleep 0.1; done
}

starts() { cat "$log" 2>/dev/null | grep -c 'playable after'; }
started_again() { [ "$(starts)" -gt "$before" ]; }
ended() { ! kill -0 "$game" 2>/dev/null; }
is_closed() { xdotool key alt+F4; within 2 ended; } # the first key on a new screen can get lost

start() {
  before=$(starts)
  "$program" --data "$data" 2>>"$room/errors" & game=$!
  within 60 started_again || { echo "the game did not start:"; tail -n 20 "$log"; tail -n 20 "$room/errors"; return 1; }
  window=$(xdotool search --onlyvisible --name '^Quorvi$' | tail -1)
  started=$(used)
  sleep 1 # the cover fades
}

point() { # at thousandths of the window
  local WIDTH HEIGHT
  eval "$(xdotool getwindowgeometry --shell "$window" | grep -E '^(WIDTH|HEIGHT)=')"
  xdotool mousemove --window "$window" $((WIDTH * $1 / 1000)) $((HEIGHT * $2 / 1000))
}
tap() { # the big button, that many times
  point 500 455
  for _ in $(seq "$1"); do xdotool click 1; sleep 0.15; done
  sleep 2 # a tap that comes in one frame with the end does not count, and a busy machine has long frames
}

money() { # in cents, as it was saved last
  local cents=0 place=1 byte
  for byte in $(sed -n '/"SoftCurrencyData"/{n;s/.*m_Value\\": \\"\([^\\]*\)\\".*/\1/p}' "$data/Data/DataQuit.json" | base64 -d | od -An -v -tu1); do
    cents=$((cents + byte * place)) place=$((place * 256))
  done
  echo "$cents"
}
has() { [ "$(money)" -eq "$1" ]; }
has_at_least() { [ "$(money)" -ge "$1" ]; }
has_no_errors() { ! grep -E ' (Error|Exception): ' "$log" | grep -v '/data/Data'; }
is_dated() { ! grep -E '^[0-9]+-' "$log" | grep -v '^20'; }

closes_notice() { xdotool key Escape; sleep 0.3; ! kill -0 "$second" 2>/dev/null; }

used() { awk '{ print $14 + $15 }' "/proc/$game/stat"; } # of the processor's time
uses_less_than() { # percent of what its start took, for three seconds: a slow processor takes longer for both
  local from share
  from=$(used); sleep 3
  share=$((100 * ($(used) - from) / started))
  echo "          it takes $share % of its start"
  [ "$share" -lt "$1" ]
}
rests_below() { sleep 2; within 20 uses_less_than "$1"; } # on a busy machine it settles later

Xvfb -displayfd 4 -screen 0 1280x1024x24 4>"$room/display" 2>/dev/null & screen=$!
within 20 [ -s "$room/display" ] || { echo "no screen"; exit 1; }
DISPLAY=:$(cat "$room/display"); export DISPLAY
openbox >/dev/null 2>&1 & manager=$!
is_managed() { xdotool get_num_desktops >/dev/null 2>&1; }
within 60 is_managed || { echo "no window manager"; exit 1; }

echo "a new player"
check "the game starts" start || exit 1
tap 1
check "alt+F4 ends it" within 10 is_closed
check "one tap was paid once: 25 cents" has 25

echo "the next day, on a computer with another calendar"
LANG=ar_SA.UTF-8 check "the game starts" start
check "the log has the usual one" is_dated
tap 6
xdotool windowminimize "$window"
check "minimised, it has saved six more taps" within 10 has_at_least $((7 * 25))
saved=$(money)
check "it rests while it is minimised" rests_below 4
is_seen() { [ "$(xdotool search --onlyvisible --name '^Quorvi$' | tail -1)" = "$window" ]; }
xdotool windowactivate "$window"; within 5 is_seen; sleep 1
point 100 955; xdotool click 1
check "a screen on which nothing moves is not drawn" rests_below 4

echo "a second copy"
is_hidden() { ! is_seen; }
xdotool windowminimize "$window"
check "the window is out of sight" within 5 is_hidden
"$program" --data "$data" & second=$!
wait "$second"; check "it ends without a word" [ $? -eq 0 ]
check "the window of the first one comes up" within 5 is_seen

has_heard() { grep -q 'Warm deeplink: quorvi://invite' "$log"; }
xdotool set_num_desktops 2 set_desktop 1 # he looks at another one meanwhile
kill -STOP "$game" # until both are there
"$program" --data "$data" 'quorvi://invite?code=friend' & second=$!
within 5 [ -e "$data/link" ]
"$program" --data "$data" & third=$!
sleep 2; kill -CONT "$game"
wait "$second"; check "so does one with a link, and one after it" [ $? -eq 0 ]
wait "$third"
check "the running game hears the link" within 5 has_heard
xdotool set_desktop 0

kill -STOP "$game"
"$program" --data "$data" 2>"$room/refused" & second=$!
check "one that hangs is told of" within 30 grep -sq 'does not answer' "$room/refused"
check "it ends" within 20 closes_notice
kill -CONT "$game"

echo "a folder that cannot be written"
"$program" --data /proc/quorvi 2>"$room/refused" & second=$!
check "it says so" within 20 grep -sq 'cannot go on.*/proc/quorvi' "$room/refused"
check "it ends" within 20 closes_notice
wait "$second"; check "it reports the failure" [ $? -eq 1 ]
HOME=/proc XDG_DATA_HOME=/proc "$program" 2>"$room/refused" & second=$!
check "neither can the usual one" within 20 grep -sq 'cannot go on' "$room/refused"
check "it ends" within 20 closes_notice

echo "a game that hangs is killed while a second copy waits for it"
before=$(starts)
kill -STOP "$game"
"$program" --data "$data" 2>>"$room/errors" & second=$!
sleep 3; kill -9 "$game"; wait "$game" 2>/dev/null; game=$second
check "the second copy plays" within 20 started_again

echo "the power fails"
kill -9 "$game"; wait "$game" 2>/dev/null
folder=$(dirname "$program")
mv "$folder/Content" "$folder/quorvi.ico" "$room"
"$program" --data "$data" 2>"$room/refused" & second=$!
check "without its files the program says so" within 20 grep -sq 'without its folder' "$room/refused"
check "it ends" within 20 closes_notice
mv "$room/Content" "$folder"
check "without its icon the game starts" start
mv "$room/quorvi.ico" "$folder"
kill -TERM "$game"
check "a terminate signal ends it" within 10 ended
wait "$game"; check "without a failure" [ $? -eq 0 ]
check "what was saved is still there" has "$saved"

echo "the system's sound does not answer"
mkfifo "$room/sound"
SDL_AUDIO_DRIVER=disk SDL_AUDIO_DISK_OUTPUT_FILE=$room/sound check "the game starts" start
kill -TERM "$game"
check "and ends" within 10 ended || kill -9 "$game"

echo "another program holds the saved game"
cp -r "$data" "$room/held"
exec 9<"$room/held/Data/Data60.json"; flock 9
"$program" --data "$room/held" 2>/dev/null 9<&- & game=$!
check "the start ends" within 20 grep -q 'the start-up ends here' "$room/held/quorvi.log"
sleep 1
check "the player closes it" within 10 is_closed
exec 9<&-
check "nothing was written over" diff -r "$data/Data" "$room/held/Data"

echo "the disk is full"
check "the game starts" start
rm -r "$data/Data"; touch "$data/Data"
tap 2
xdotool key alt+F4
asks() { xdotool getactivewindow getwindowname 2>/dev/null | grep -q 'not saved'; }
check "it does not end without a word" within 10 asks
rm "$data/Data"; xdotool key Return
check "it ends once it could save" within 10 ended
check "with the last taps" has_at_least $((saved + 50))
saved=$(money)

echo "a rich player buys one of each"
dotnet run -c Release --project tests/Desktop/Purchases 2>>"$room/errors" | tee "$room/bought"
passed=$((passed + $(grep -c '^  ok ' "$room/bought"))) failed=$((failed + $(grep -c '^  FAILED ' "$room/bought")))
check "he was done" grep -q '^bought: ' "$room/bought"

echo "somebody takes the window away"
check "the game starts" start
tap 2
xdotool windowclose "$window"
check "it ends" within 10 ended
check "and saved the last taps" has_at_least $((saved + 50))
saved=$(money)

echo "the player logs out"
check "the game starts" start
tap 2
kill "$screen"
check "it ends with its screen" within 10 ended
check "and saved the last taps" has_at_least $((saved + 50))

check "the log has no errors" has_no_errors
echo "played: $passed passed, $failed failed"
[ "$failed" -eq 0 ]
